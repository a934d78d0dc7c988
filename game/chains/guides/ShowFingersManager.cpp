#include "game/chains/guides/ShowFingersManager.h"

#include "engine/container/Service.h"
#include "engine/input/Keys.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/hud/MouseFade.h"
#include "game/chains/guides/FingerSignals.h"
#include "game/chains/highlight/InteractableSelecter.h"
#include "game/chains/highlight/InteractableView.h"
#include "game/framework/localization/Localization.h"
#include "game/npc/dialogs/ModernDialogSmallWindowManager.h"
#include "game/ui/highlight/CollectorButtons.h"
#include "game/ui/highlight/InteractableComponent.h"

namespace chains {

ShowFingersManager::ShowFingersManager(ShowFingersManagerNeeds needs) : ShowFingersManagerNeeds(needs) {
    _showFinger.Listen(this, [this](const std::vector<Finger>& fingers) {
        _fingers = fingers;
        _lastShowed = nullptr;
        Tick();
    });
    _unShowFingers.Listen(this, [this] {
        _fingers.clear();
        _lastShowed = nullptr;
        if (_view) _view->Selecter().Deselect(*this);
    });
}

std::string ShowFingersManager::LastShowed() const { return _lastShowed ? _lastShowed->ComponentUid() : ""; }

void ShowFingersManager::Tick() {
    if (_fingers.empty() || !_view) return;
    if (auto* fade = _lastShowed ? _lastShowed->Object().GetAbove<actions::MouseFade>() : nullptr) fade->ShowNow();
    const Finger* best = nullptr;
    ui::InteractableComponent* element = nullptr;
    for (const Finger& each : _fingers) {
        if (_story.CallsToMap()) break;  // one call at a time
        if (each.Value.Priority <= (best ? best->Value.Priority : -1)) continue;
        if (auto* found = ui::CollectorButtons::Get(each.Value.ButtonUid)) best = &each, element = found;
    }
    if (!best) {
        const ui::InteractableComponent* shown = _view->Selecter().Element();
        if (!shown || !shown->Object().ActiveInScene()) return;
        _lastShowed = nullptr;  // that one isn't meant any more, though it is still there
        return _view->Selecter().Deselect(*this);
    }
    if (_lastShowed == element && _toldKeys == _keys.MouseCaptured()) return;
    _lastShowed = element;
    _toldKeys = _keys.MouseCaptured();
    _view->Selecter().Select(
        *this, {.Element = element,
                .Text = TextFor(best->Value.Text, *element),
                .BlockClick = best->BlockButtonClick,
                .WithShadow = best->WithShadow,
                .OnPress = {this, [this](const std::string& uid) { _fingerClicked.Fire(uid); }},
                .OnShadowPress = {this, [this](const std::string& uid) { _fingerShadowClicked.Fire(uid); }}});
}

std::string ShowFingersManager::TextFor(const std::string& id, const ui::InteractableComponent& element) const {
    std::string text = id.empty() ? "" : _localization.Get(id);
    if (text == framework::LocalizationManager::EXEPTION) text.clear();
    const std::string key = _keys.MouseCaptured() ? _keys.KeyOf(element.Object()) : "";
    if (key.empty()) return text;
    return text.empty() ? key : text + " (" + key + ")";
}

}  // namespace chains

SERVICE(chains::ShowFingersManager)
