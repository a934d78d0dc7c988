#include "game/loot/locks/LongUnlockNotEnoughResManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace loot {

void LongUnlockNotEnoughResView::Set(const LongUnlockNotEnoughResValue& value) {
    constexpr int tooMuch = 10000;
    ui::UISupport::SetSprite(_recipeIcon.Get(), value.Icon);
    _cost->SetText(std::to_string(value.DublonsCost));
    _buyButton->Object().SetActive(value.DublonsCost < tooMuch);
    _impossibleButton->SetActive(value.DublonsCost >= tooMuch);
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        const bool on = i < value.Ingredients.size();
        _cells[i]->Object().SetActive(on);
        if (on) _cells[i]->Set(*value.Ingredients[i].Item, value.Ingredients[i].Amount);
    }
}
void LongUnlockNotEnoughResView::Listen(engine::Callback<> buy, engine::Callback<> close) {
    _buyButton->Listen(std::move(buy));
    _closeButton->Listen(close);
    ListenClose(std::move(close));
}
void LongUnlockNotEnoughResView::Unlisten() { _buyButton->Unlisten(), _closeButton->Unlisten(); }

void LongUnlockNotEnoughResManager::Open(LongUnlockNotEnoughResValue value) {
    _value = std::move(value);
    _view->Set(_value);
}
void LongUnlockNotEnoughResManager::Listen() {
    _view->Listen(_value.OnDublons, {this, [this] { CloseSelf(); }});
}

}  // namespace loot

COMPONENT(loot::LongUnlockNotEnoughResView)
SERVICE(loot::LongUnlockNotEnoughResManager)
