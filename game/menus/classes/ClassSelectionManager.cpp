#include "game/menus/classes/ClassSelectionManager.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/SwitchButtons.h"

#include <utility>

namespace menus {
namespace {

constexpr float Faded = 0.65f, FadeTime = 0.2f;

template <class List>
auto TakeOne(List& list, engine::Random& random) {
    const auto at = list.begin() + random.Int(0, static_cast<int>(list.size()));
    auto one = std::move(*at);
    list.erase(at);
    return one;
}

}  // namespace

void ClassView::Set(const std::string& id, std::shared_ptr<engine::Sprite> image, const std::string& first,
                    const std::string& second) {
    _id = id;
    _image->SetSprite(std::move(image));
    _first->SetText(first);
    _second->SetText(second);
}
void ClassView::Listen(engine::Callback<const std::string&> onSelect) {
    _selectButton->Listen(std::move(onSelect), _id);
}
void ClassView::Unlisten() { _selectButton->Unlisten(); }
void ClassView::SetActive(bool active) {
    _highlight->SetActive(active);
    _falseButton->SetActive(!active);
    ui::UISupport::DoAlpha(*_canvasGroup, active ? 1 : Faded, FadeTime);
}
const std::string& ClassView::ImageName() const { return _image->SpriteName(); }

void ClassSelectionWindow::Inject(framework::LocalizationManager& localization, engine::Random& random) {
    _localization = &localization;
    _random = &random;
}

void ClassSelectionWindow::Setup() {
    auto images = _classImages;
    auto ids = _classIds;
    for (const engine::Ref<ClassView>& view : _classes) {
        view->Object().SetActive(!ids.empty());
        if (ids.empty()) continue;
        auto image = images.empty() ? nullptr : TakeOne(images, *_random);
        const std::string id = TakeOne(ids, *_random);
        const std::string text = engine::Replace(_localization->Get("StyleSelectionScreen.Style", id), "*", "\u2022");
        const std::size_t line = std::min(text.find('\n'), text.size());
        view->Set(id, std::move(image), text.substr(0, line), text.substr(std::min(line + 1, text.size())));
    }
    _startButton->Set(false);
}

void ClassSelectionWindow::Listen(engine::Callback<> onStart) {
    for (const engine::Ref<ClassView>& view : _classes) view->Listen({this, &ClassSelectionWindow::SelectClass});
    _startButton->Listen(std::move(onStart));
}
void ClassSelectionWindow::Unlisten() {
    for (const engine::Ref<ClassView>& view : _classes) view->Unlisten();
    _startButton->Unlisten();
}

void ClassSelectionWindow::SelectClass(const std::string& classId) {
    _selectedClass = classId;
    for (std::size_t i = 0; i < _classes.size(); ++i) {
        const bool chosen = _classes[i]->Id() == classId;
        _classes[i]->SetActive(chosen);
        if (!chosen) continue;
        _selectedIndex = static_cast<int>(i) + 1;
        _selectedImage = _classes[i]->ImageName();
    }
    _startButton->Set(true);
}

void ClassSelectionManager::Show() {
    _view->Setup();
    AbstractWindowManager::Show();
}
void ClassSelectionManager::Listen() { _view->Listen({this, &ClassSelectionManager::OnStart}); }
void ClassSelectionManager::OnStart() {
    if (_view->SelectedClass().empty()) return;
    _analytics.SendSelection(_view->SelectedClass(), _view->SelectedIndex(), _view->SelectedImage());
    CloseSelf();
    std::exchange(_onEnd, {})();
}

}  // namespace menus

COMPONENT(menus::ClassView)
COMPONENT(menus::ClassSelectionWindow)
SERVICE(menus::ClassSelectionManager)
