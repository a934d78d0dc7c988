#pragma once
#include "engine/container/Requests.h"
#include "game/items/artefacts/ArtefactValue.h"
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace engine {
class Group;
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class RareTextView;
class StarsView;
class UIDragItemCell;
struct Cell;
}  // namespace items
namespace money {
enum class CoinsType;
}
namespace ui {
class UISimpleButton;
class UISimpleTogglableCurrencyButton;
}  // namespace ui

namespace npc {

class UiSellContainer;

// One fight parameter of the find that is shown.
class ArtifactStatView final : public engine::Component {
public:
    FIELDS(Stat, _value, _canvasGroup, _startTransparent)
    items::FightParametersType Stat = items::FightParametersType::Health;
    void SetValue(const std::string& text);  // "?" is pale

private:
    engine::Ref<engine::Text> _value;
    engine::Ref<engine::Group> _canvasGroup;
    float _startTransparent = 0.5f;
};

// Several finds at once, what they bring, and the button that does it.
class TraderSlotsView final : public engine::Component {
public:
    FIELDS(_container, _total, _button)
    UiSellContainer& Container() const { return *_container; }
    ui::UISimpleTogglableCurrencyButton& Button() const { return *_button; }
    void SetValue(int min, int max, int price, bool canTrade);

private:
    engine::Ref<UiSellContainer> _container;
    engine::Ref<engine::Text> _total;
    engine::Ref<ui::UISimpleTogglableCurrencyButton> _button;
};

// What the trader does: one block for each of his tabs, and the find that it is about.
class TraderPanelView2 final : public ui::AbstractPanel {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS_AFTER(ui::AbstractPanel, _shopBlock, _breakBlock, _itemBlock, _identifyRerollBlock, _repairBlock,
                 _identifyRerollZone, _repairCells, _noArtifactForIdentify, _noArtifactForRepair, _itemName,
                 _ratingStars, _rarityName, _itemIcon, _infoButton, _identifyButton, _rerollButton, _repairButton,
                 _stats, _beforeItemCell, _afterItemCell)

    TraderSlotsView& Shop() const { return *_shopBlock; }
    TraderSlotsView& Break() const { return *_breakBlock; }
    void SetSlots(TraderSlotsView* block);  // none: a single find is shown
    void SetIdentifyReroll(bool on);
    void SetRepair(bool on);

    void ListenToItem(engine::Callback<> onInfo, engine::Callback<> onIdentify, engine::Callback<> onReroll,
                      engine::Callback<> onRepair);
    void ShowIdentify(items::Cell* cell, int price, const std::vector<items::FightParameterValue>* parameters);
    void ShowReroll(int price, money::CoinsType currency);
    void ShowRepair(items::Cell* cell, int price);

private:
    void SetArtifact(const items::Cell* cell);
    framework::LocalizationManager* _localization = nullptr;
    engine::Ref<TraderSlotsView> _shopBlock, _breakBlock;
    engine::Ref<engine::SceneObject> _itemBlock, _identifyRerollBlock, _repairBlock, _identifyRerollZone, _repairCells,
        _noArtifactForIdentify, _noArtifactForRepair;
    engine::Ref<engine::Text> _itemName;
    engine::Ref<items::StarsView> _ratingStars;
    engine::Ref<items::RareTextView> _rarityName;
    engine::Ref<engine::Image> _itemIcon;
    engine::Ref<ui::UISimpleButton> _infoButton;
    engine::Ref<ui::UISimpleTogglableCurrencyButton> _identifyButton, _rerollButton, _repairButton;
    std::vector<engine::Ref<ArtifactStatView>> _stats;
    engine::Ref<items::UIDragItemCell> _beforeItemCell, _afterItemCell;
    std::shared_ptr<items::Cell> _mended;  // what the second one shows
};

}  // namespace npc
