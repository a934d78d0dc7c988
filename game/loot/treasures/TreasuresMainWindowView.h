#pragma once
#include "game/ui/windows/WindowPrefab.h"

#include <string>
#include <vector>

namespace engine {
class Group;
class Image;
class Text;
}  // namespace engine
namespace items {
class Items;
struct ItemForAdd;
class UISimpleCell;
}  // namespace items
namespace ui {
class UISimpleButton;
}

namespace loot {

// A place for a skull: it lights up when one has come home.
class TreasureCircle final : public engine::Component {
public:
    FIELDS(_fill, _group)
    void Enable(bool on);
    void ShowOpen();  // it turns, and is gone

private:
    engine::Ref<engine::Image> _fill;
    engine::Ref<engine::Group> _group;
};

// The sanctuary's window: what the skulls bring lies behind a gate.
class TreasuresMainWindowView final : public ui::AbstractWindowPrefab {
public:
    struct Actions {
        engine::Callback<> OnOpen, OnBuy, OnTake, OnHelp, OnClose;
    };
    FIELDS_AFTER(ui::AbstractWindowPrefab, _timeToRespawn, _countReceived, _costSkull, _closeButton, _helpButton,
                 _openButton, _buyButton, _takeRewardButton, _disabledOpenButton, _textAboutTime, _textTakeReward,
                 _circles, _topDoor, _bottomDoor, _treasurePrizesPlace, _prize)
    void Listen(const Actions& actions);
    void Unlisten() override;

    void SetTime(const std::string& left);
    void ShowReceived(int count, const std::string& told, int cost);  // a cost of 0: none is sold
    void ShowPrizes(const std::vector<items::ItemForAdd>& prizes, const items::Items& items);  // the gate opens

private:
    void SetFace(bool isPrize);
    engine::Ref<engine::Text> _timeToRespawn, _countReceived, _costSkull;
    engine::Ref<ui::UISimpleButton> _closeButton, _helpButton, _openButton, _buyButton, _takeRewardButton;
    engine::Ref<engine::SceneObject> _disabledOpenButton, _textAboutTime, _textTakeReward;
    std::vector<engine::Ref<TreasureCircle>> _circles;
    engine::Ref<engine::Rectangle> _topDoor, _bottomDoor;
    engine::Ref<engine::SceneObject> _treasurePrizesPlace;
    engine::Ref<items::UISimpleCell> _prize;
};

}  // namespace loot
