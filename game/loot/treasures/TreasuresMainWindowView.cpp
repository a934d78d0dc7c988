/*
 * Draws the window's two faces: the skulls with their buttons, and the prize behind a gate of two
 * doors. ShowReceived sets up the first face and undoes what an earlier opening left behind.
 * ShowPrizes fills the cells while the doors are still closed, lets the circles turn and fade, and
 * after a delay switches the face and moves the doors apart. The manager passes in counts, texts
 * and prizes, and gets the button presses back through Listen.
 */
#include "game/loot/treasures/TreasuresMainWindowView.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/time/Later.h"
#include "engine/time/Tween.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/table/Items.h"
#include "game/ui/sounds/InterfaceSounds.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace loot {

// --- A skull's place ---

void TreasureCircle::Enable(bool on) {
    // ShowOpen may have left the circle turned and faded, with its tweens still running. They are
    // stopped before the values are restored, or they would go on changing them.
    auto& tweens = GetWorld().Get<engine::Tweens>();
    tweens.Kill(&GetTransform());
    GetTransform().SetLocalRotation({});
    tweens.Kill(_group.Get());
    _group->SetAlpha(1);
    // A circle that is already lit isn't faded again, so after a purchase only the new skull
    // lights up.
    if (on && _fill->Color().a < 1)
        tweens.Fade(*_fill, 1, 0.8f);
    else if (!on)
        _fill->SetColor(engine::Color::White().WithAlpha(0));
}
void TreasureCircle::ShowOpen() {
    constexpr float seconds = 3;
    auto& tweens = GetWorld().Get<engine::Tweens>();
    // Linear, so the turn keeps one speed: by the time the face changes, after 1.5 of the 3
    // seconds, it has gone 175 degrees.
    tweens.TurnLocalBy(GetTransform(), {0, 0, -350}, seconds).SetEase(engine::Ease::Linear);
    tweens.Fade(*_group, 0, seconds);
}

// --- The window ---

void TreasuresMainWindowView::Listen(const Actions& actions) {
    _openButton->Listen(actions.OnOpen);
    _buyButton->Listen(actions.OnBuy);
    _takeRewardButton->Listen(actions.OnTake);
    _closeButton->Listen(actions.OnClose);
    _helpButton->Listen(actions.OnHelp);
    // Closing by other means than the button leads to the same action.
    ListenClose(actions.OnClose);
}
void TreasuresMainWindowView::Unlisten() {
    for (const auto& each : {_openButton, _buyButton, _takeRewardButton, _closeButton, _helpButton}) each->Unlisten();
}
void TreasuresMainWindowView::SetTime(const std::string& left) { _timeToRespawn->SetText(left); }

void TreasuresMainWindowView::SetFace(bool isPrize) {
    _textAboutTime->SetActive(!isPrize && !app::BlockMechanicsService::IsBlocked(app::EMechanic::IdolSpawn));
    _textTakeReward->SetActive(isPrize);
    _takeRewardButton->Object().SetActive(isPrize);
    _countReceived->Object().SetActive(!isPrize);
    if (!isPrize)
        for (const auto& door : {_topDoor, _bottomDoor}) {
            // A tween still under way would pull the door open again after it is put back.
            GetWorld().Get<engine::Tweens>().Kill(door.Get());
            door->SetAnchoredPosition({});
        }
}

void TreasuresMainWindowView::ShowReceived(int count, const std::string& told, int cost) {
    SetFace(false);
    // With a count of 2 the circles 0 and 1 are lit and the rest go dark.
    for (std::size_t i = 0; i < _circles.size(); ++i) _circles[i]->Enable(static_cast<int>(i) < count);
    _countReceived->SetText(told);
    _costSkull->SetText(std::to_string(cost));
    _openButton->Object().SetActive(count > 0);
    _disabledOpenButton->SetActive(count < 1);
    _buyButton->Object().SetActive(cost > 0);
}

void TreasuresMainWindowView::ShowPrizes(const std::vector<items::ItemForAdd>& prizes, const items::Items& items) {
    constexpr float circles = 1.5f, doors = 2.2f;
    // The cells of an earlier prize are removed first, or the new ones would be added to them.
    for (engine::SceneObject* each : _treasurePrizesPlace->Children()) each->Destroy();
    for (const items::ItemForAdd& each : prizes) {
        items::UISimpleCell& cell = engine::Instantiate(*_prize, {.Parent = _treasurePrizesPlace.Get()});
        cell.Set(*items.Get(each.Uid), each.Quantity);
        cell.SetRare(each.Rare);
    }
    for (const auto& each : _circles) each->ShowOpen();
    for (const auto& each : {_openButton, _buyButton}) each->Object().SetActive(false);
    GetWorld().Get<engine::Later>().In(
        this, circles,
        [this] {
            // The doors are left alone for the prize face, so they start from the closed position
            // that ShowReceived gave them.
            SetFace(true);
            GetWorld().Get<ui::InterfaceSounds>().Play("Reward");
            auto& tweens = GetWorld().Get<engine::Tweens>();
            tweens.MoveAnchored(*_topDoor, {0, _topDoor->Height()}, doors);
            tweens.MoveAnchored(*_bottomDoor, {0, -_bottomDoor->Height()}, doors);
        },
        engine::Timing::Real);
}

}  // namespace loot

COMPONENT(loot::TreasureCircle)
COMPONENT(loot::TreasuresMainWindowView)
