#include "game/chains/dormant/InteractableManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/chains/dormant/InteractableSignals.h"
#include "game/chains/highlight/InteractableComponentMarker.h"
#include "game/chains/highlight/InteractableSelecter.h"
#include "game/chains/highlight/InteractableView.h"
#include "game/framework/localization/Localization.h"
#include "game/markers/scene/MarkerHintSignals.h"
#include "game/markers/scene/SceneMarkerInteractionHint.h"

#include <utility>

namespace chains {

using tree::WindowData;

InteractableManager::InteractableManager(InteractableManagerNeeds needs)
    : InteractableManagerNeeds(needs),
      _componentSelect(framework::MakeObservable<tree::Select>("ComponentSelect")),
      _componentClicked(framework::MakeObservable<tree::Select>("ComponentClicked")) {
    _observerManager.RegisterObservable(_componentSelect);
    _observerManager.RegisterObservable(_componentClicked);
    _updateTree.Listen(this, [this] { _isTreeOld = true; });
    _registerInteractable.Listen(this, &InteractableManager::AddSelectComponent);
    _unregisterInteractable.Listen(this, &InteractableManager::RemoveSelectComponent);
    _selectComponentNow.Listen(this, &InteractableManager::Select);
    _deselectComponentNow.Listen(this, &InteractableManager::Deselect);
    _markers.SetPress({this, &InteractableManager::OnPress});
    if (!_view) return;
    const WindowData::Press onPress(this, &InteractableManager::OnPress);
    _windows = std::make_unique<WindowData>(_view->Object(), "", onPress);
    _windows->Listen({this, [this] { _isStateOld = true; }});
}

// A guide's finger listens to its element, too: the tree waits until that is done.
void InteractableManager::LateTick() {
    if (!_windows || !_view) return;
    if (_pause > 0) --_pause;
    if (_isTreeOld && _pause == 0 && !_view->Selecter().Element()) Refresh();
    if (_view->IsActive() && std::exchange(_isStateOld, false)) UpdateState();
}
void InteractableManager::Refresh() {
    constexpr int frames = 4;
    _pause = frames;
    _isTreeOld = false;
    _isStateOld = true;
    const std::vector<tree::Path> wanted = _windows->GetAllNeedSelect();
    _windows->Unlisten();
    _windows->Refresh();
    _windows->Listen({this, [this] { _isStateOld = true; }});
    for (const tree::Path& each : wanted)
        if (WindowData* window = GetWindow(each.WindowPath))
            for (const std::string& uid : each.ComponentUids) window->AddSelectedComponent(uid);
}

// After a part that isn't there the way begins anew at the root, so that a leading "Main" costs nothing.
WindowData* InteractableManager::GetWindow(const std::string& path) const {
    WindowData* window = nullptr;
    if (!_windows) return window;
    for (const std::string& part : engine::Split(path, "."))
        if (!part.empty()) window = (window ? window : _windows.get())->GetWindow(part);
    return window;
}
engine::SceneObject* InteractableManager::GetComponentTransform(const std::string& path, const std::string& uid) const {
    const WindowData* window = GetWindow(path);
    const ui::InteractableComponent* element = window ? window->GetComponent(uid) : nullptr;
    return element ? &element->Object() : nullptr;
}

void InteractableManager::UpdateState() {
    const WindowData* before = _windowOpened.empty() ? nullptr : GetWindow(_windowOpened);
    ui::InteractableComponent* old = before ? before->GetSelectedComponent() : nullptr;
    WindowData* window = _windows.get();
    while (WindowData* inner = window->GetSelectedWindow()) window = inner;
    _windowOpened = window == _windows.get() ? "" : window->WindowPath();

    ui::InteractableComponent* wanted = window->SelectComponent();
    const tree::Select last = _componentSelect->Value();
    if (!wanted) {
        if (old) Remove(*old);
        return _componentSelect->SetValue({window->WindowPath(), ""});
    }
    if (last.Path != wanted->Path() && last.ComponentUid != wanted->ComponentUid()) {
        if (old) Remove(*old);
        Draw(*wanted);
    }
    _componentSelect->SetValue({wanted->Path(), wanted->ComponentUid()});
}

void InteractableManager::AddSelectComponent(const std::string& path, const std::string& uid) {
    if (path == markers::SceneMarkerInteractionHint::MARKER_HEAD) return _selectMarkerHint.Fire(uid, true);
    WindowData* window = GetWindow(path);
    if (!window) return;
    window->AddSelectedComponent(uid);
    if (window->WindowPath() != _windowOpened) return;  // it lights up when its window opens
    const ui::InteractableComponent* old = window->GetSelectedComponent();
    ui::InteractableComponent* wanted = window->SelectComponent();
    if (wanted && (!old || old->ComponentUid() != wanted->ComponentUid())) Draw(*wanted);
}
void InteractableManager::RemoveSelectComponent(const std::string& path, const std::string& uid) {
    WindowData* window = GetWindow(path);
    if (!window) return;
    if (ui::InteractableComponent* old = window->GetSelectedComponent(); old && window->WindowPath() == _windowOpened)
        Remove(*old);
    window->RemoveSelectedComponent(uid);
}

void InteractableManager::Select(const std::string& path) {
    const std::size_t dot = path.find_last_of('.');
    WindowData* window = dot == path.npos ? nullptr : GetWindow(path.substr(0, dot));
    if (!window) return;
    window->AddSelectedComponent(path.substr(dot + 1));
    if (ui::InteractableComponent* wanted = window->SelectComponent()) Draw(*wanted);
}
void InteractableManager::Deselect(const std::string& path) {
    const std::size_t dot = path.find_last_of('.');
    const std::string uid = path.substr(dot == path.npos ? 0 : dot + 1);
    _selectMarkerHint.Fire(uid, false);
    WindowData* window = dot == path.npos ? nullptr : GetWindow(path.substr(0, dot));
    if (!window) return;
    if (ui::InteractableComponent* wanted = window->SelectComponent()) Remove(*wanted);
    window->RemoveSelectedComponent(uid);
}

void InteractableManager::Draw(ui::InteractableComponent& element) {
    _deselectAllMarkersHint.Fire();
    std::string text = _localization.Get(element.Path() + "." + element.ComponentUid(), "Name");
    if (text == framework::LocalizationManager::EXEPTION) text.clear();
    if (!element.IsCustomizedSelect())
        _view->Selecter().Select(
            *this, {.Element = &element,
                    .Text = text,
                    .OnPress = {this, [this, path = element.Path()](const std::string& uid) { OnPress(path, uid); }}});
    if (auto* marker = dynamic_cast<InteractableComponentMarker*>(&element)) marker->Txt = text;
    element.SetIsSelected(true);
    element.Select();
}
void InteractableManager::Remove(ui::InteractableComponent& element) {
    if (!element.IsCustomizedSelect()) _view->Selecter().Deselect(*this);
    element.Deselect();
    element.SetIsSelected(false);
    _selectMarkerHint.Fire(element.ComponentUid(), false);
}
void InteractableManager::OnPress(const std::string& window, const std::string& uid) {
    _componentClicked->SetValue({window, uid});
}

}  // namespace chains

SERVICE(chains::InteractableManager)
