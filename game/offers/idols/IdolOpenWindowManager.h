#pragma once
#include "engine/container/Container.h"
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class Slider;
class Text;
}  // namespace engine
namespace framework {
class TextLocalization;
}
namespace items {
class UISimpleCell;
struct ItemForAdd;
struct ItemsForAdd;
}  // namespace items
namespace ui {
class UIHudController;
class UIHudInterface;
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace offers {

class UIGachiSlot;
struct Idol;

class IdolOpenWindow final : public engine::Component {
public:
    FIELDS(_relationshipIcons, _closeButtons, _name, _relationshipLvl, _relationshipMaxLvl, _relationshipSlider,
           _mainCell, _additionalCells)
    OPERATIONS(OnSetCurrRelationShipLvl)
    void Set(const Idol& idol);
    void Listen(engine::Callback<> close);  // hears the button once the window has opened
    void Unlisten();
    bool IsReady() const { return _isReady; }
    void OnSetCurrRelationShipLvl();  // called by the animation when the bar of friendship is to grow

private:
    void SetAdditionalCells(const items::ItemsForAdd& things);
    std::vector<engine::Ref<engine::Image>> _relationshipIcons;
    std::vector<engine::Ref<ui::UISimpleButton>> _closeButtons;
    engine::Ref<framework::TextLocalization> _name;
    engine::Ref<engine::Text> _relationshipLvl, _relationshipMaxLvl;
    engine::Ref<engine::Slider> _relationshipSlider;
    engine::Ref<UIGachiSlot> _mainCell;
    std::vector<engine::Ref<items::UISimpleCell>> _additionalCells;
    int _currRelationshipLvl = 0;
    bool _isReady = false;
};

struct IdolOpenWindowManagerNeeds {
    using FromContainer = void;
    ui::UIHudController& _hudController;
    ui::UIHudInterface& _hudInterface;
    ui::WindowsController& _windows;
};

// Shows what an idol gave. The WindowsController doesn't know this window: whoever opens it holds the game meanwhile.
class IdolOpenWindowManager final : public engine::Implements<>, IdolOpenWindowManagerNeeds {
public:
    IdolOpenWindowManager(IdolOpenWindow* view, IdolOpenWindowManagerNeeds needs)
        : IdolOpenWindowManagerNeeds(needs), _view(view) {}
    void Open(const Idol& idol,
              engine::Callback<> onClosed);  // after the note about the mail, if there is one
    void OnBackKey() {
        if (_view->IsReady()) OnClose();
    }

private:
    void OnClose();
    void ShowHud(bool show);
    const engine::Ref<IdolOpenWindow> _view;
    engine::Callback<> _onClosed;
    std::string _mailIcon;  // of what lies in the mail; empty: all found room
};

}  // namespace offers
