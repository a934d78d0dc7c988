#include "game/chains/dormant/WindowData.h"

#include "engine/core/Log.h"
#include "engine/scene/ComponentType.h"

#include <algorithm>

namespace chains::tree {

WindowData::WindowData(engine::SceneObject& object, const std::string& parentPath, Press onPress)
    : _object(&object), _parentPath(parentPath), _onPress(std::move(onPress)) {
    Refresh();
}

void WindowData::Refresh() {
    _windows.clear();
    _components.clear();
    _componentsSelectedUid.clear();
    _window = _object ? _object->Get<ui::IInteractableWindow>() : nullptr;
    if (!_window) return;
    _windowPath = (_parentPath.empty() ? "" : _parentPath + ".") + _window->WindowUid();
    Walk(*_object);
}
void WindowData::Walk(engine::SceneObject& object) {
    for (engine::SceneObject* child : object.Children()) {
        if (const auto* window = child->Get<ui::IInteractableWindow>()) {
            const std::string uid = window->WindowUid();
            if (GetWindow(uid))
                engine::LogError("[WindowData : " + _windowPath + "] Can't dublicate window with uid: '" + uid + "'");
            else
                _windows.push_back(std::make_unique<WindowData>(*child, _windowPath, _onPress));
            continue;
        }
        for (ui::InteractableComponent* element : child->GetAll<ui::InteractableComponent>()) {
            element->SetPath(_windowPath);
            element->Listen(_onPress);
            _components.emplace_back(element);
        }
        Walk(*child);
    }
}

void WindowData::Listen(const engine::Callback<>& update) {
    if (_object && _window) _window->Listen(update);
    for (const auto& each : _windows) each->Listen(update);
}
void WindowData::Unlisten() {
    if (_object && _window) _window->Unlisten();
    for (const auto& each : _windows) each->Unlisten();
    for (const auto& each : _components)
        if (each) each->Unlisten();
}

WindowData* WindowData::GetWindow(const std::string& uid) const {
    for (const auto& each : _windows)
        if (each->_object && each->_window->WindowUid() == uid) return each.get();
    return nullptr;
}
ui::InteractableComponent* WindowData::GetComponent(const std::string& uid) const {
    for (const auto& each : _components)
        if (each && each->ComponentUid() == uid) return each.Get();
    return nullptr;
}

void WindowData::AddSelectedComponent(const std::string& uid) {
    if (std::ranges::find(_componentsSelectedUid, uid) == _componentsSelectedUid.end())
        _componentsSelectedUid.push_back(uid);
}
void WindowData::RemoveSelectedComponent(const std::string& uid) { std::erase(_componentsSelectedUid, uid); }

ui::InteractableComponent* WindowData::SelectComponent() const {
    for (const std::string& uid : _componentsSelectedUid) {
        if (uid.empty()) return nullptr;
        for (const auto& each : _components)
            if (each && each->ComponentUid() == uid && each->Object().ActiveInScene()) return each.Get();
    }
    return nullptr;
}
ui::InteractableComponent* WindowData::GetSelectedComponent() const {
    ui::InteractableComponent* last = nullptr;
    for (const auto& each : _components)
        if (each && each->IsSelected()) last = each.Get();
    return last;
}

WindowData* WindowData::GetSelectedWindow() const {
    WindowData *last = nullptr, *wanted = nullptr;
    for (const auto& each : _windows) {
        if (!each->IsActive()) continue;
        WindowData* inner = each->GetSelectedWindow();
        last = inner ? inner : each.get();
        if (last->SelectComponent()) wanted = last;
    }
    return wanted ? wanted : last;
}
std::vector<Path> WindowData::GetAllNeedSelect() const {
    std::vector<Path> all{{_windowPath, _componentsSelectedUid}};
    for (const auto& each : _windows)
        for (Path& path : each->GetAllNeedSelect()) all.push_back(std::move(path));
    return all;
}

}  // namespace chains::tree

COMPONENT(chains::tree::InteractableWindow)
