/*
 * Splits the tab into cells that draw one perk each, a view that owns the cells, and a manager
 * that joins them to the save, the table and the shop. Levels and prices go down to the cells
 * through Set, and taps come back as callbacks with the perk's name. Set has to come before
 * PointAt, which builds its id from the cell's Uid.
 */
#pragma once
// The journal's tab of perks: what lucky cards buy.

#include "game/offers/perks/PerkNames.h"
#include "game/quests/journal/IQuest.h"
#include "game/ui/windows/Panels.h"

#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct StatisticsAdd;
}
namespace engine {
class Animator;
class Image;
class Later;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace quests {
class ZarrowPrizeSequenceManager;
class ZarrowPrizeSequenceView;
}  // namespace quests
namespace shop {
class BankDoor;
}
namespace ui {
class HintStatusComponent;
class InteractableComponent;
class UISimpleButton;
}  // namespace ui

namespace offers {

class PerksData;
class PerksManager;
class PerksSaver;
struct PerkDataValue;

// Knows neither save nor table: it draws what Set is given and leaves each decision to the
// callbacks.
class PerkCell final : public engine::Component {
public:
    // Has to come before Set, which fetches its texts through this pointer.
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS(_name, _description, _icon, _upgradeButton, _fakeUpgrade, _fakeUpgradeWithoutShop, _border, _level,
           _quantity, _currentPercent, _nextPercent, _borderColors, _levelUp, _hint, _finger)
    void Set(const PerkDataValue& perk, int level, int cards);
    // The second callback goes to the button of the hint about missing cards, not to the upgrade
    // button.
    void Listen(engine::Callback<PerkNames> onUpgrade, engine::Callback<> onShop);
    void ShowLevelUp();  // the cell hears no tap until it is set again
    void PointAt(bool isFree);
    void Block(bool isBlocked);  // while the story is about another one
    // Written by Set. After an upgrade the manager tells the raised cell from the others by it.
    PerkNames Uid = PerkNames::NotDefined;

private:
    engine::Color GetColor(int level) const;
    framework::LocalizationManager* _localization = nullptr;
    engine::Ref<engine::Text> _name, _description;
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::UISimpleButton> _upgradeButton;
    engine::Ref<engine::SceneObject> _fakeUpgrade, _fakeUpgradeWithoutShop;  // over the button, where cards are missing
    engine::Ref<engine::Image> _border;
    engine::Ref<engine::Text> _level, _quantity, _currentPercent, _nextPercent;
    std::vector<engine::Color> _borderColors;  // by level; the last one for all above
    engine::Ref<engine::Animator> _levelUp;
    engine::Ref<ui::HintStatusComponent> _hint;
    engine::Ref<ui::InteractableComponent> _finger;
};

class PerksPanelView final : public ui::AbstractPanel {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS_AFTER(ui::AbstractPanel, _parent, _prefab, _cards, SequencePrize)
    void SetCards(int cards);
    // Returns the view's own list. The manager asks with the table's size both to set the cells
    // and to reach them later.
    std::vector<engine::Ref<PerkCell>>& Cells(std::size_t count);
    engine::Ref<quests::ZarrowPrizeSequenceView> SequencePrize;

private:
    engine::Ref<engine::SceneObject> _parent;
    engine::Ref<PerkCell> _prefab;
    engine::Ref<engine::Text> _cards;
    std::vector<engine::Ref<PerkCell>> _cells;
    engine::Container* _di = nullptr;
};

// The manager inherits these members, so its constructor takes just the view and this struct.
struct PerksPanelManagerNeeds {
    using FromContainer = void;
    PerksSaver& _saver;
    const PerksData& _data;
    PerksManager& _perks;
    app::StatisticsAdd& _statisticsAdd;
    quests::ZarrowPrizeSequenceManager& _sequences;
    ads::AnalyticsRaft& _analytics;
    shop::BankDoor& _bank;
    engine::Later& _later;
};

class PerksPanelManager final : public engine::Extends<ui::PanelManager<PerksPanelView>, quests::IQuest>,
                                PerksPanelManagerNeeds {
public:
    PerksPanelManager(PerksPanelView* view, PerksPanelManagerNeeds needs)
        : Extends(view), PerksPanelManagerNeeds(needs) {}
    std::string Uid() const override { return "Perks"; }
    void Attach(engine::Transform& parent) override;
    // Nothing to do here, as SetCells hooks up the taps cell by cell.
    void Listen() override {}

private:
    // Runs on Attach and again after each upgrade. It can change the save, as it first adds the
    // cards that the story's perk lacks.
    void SetCells();
    // Renews only what Set draws; callbacks, finger and block stay as they were.
    void SetCell(PerkCell& cell, const PerkDataValue& perk);
    void OnUpgrade(PerkNames perk);
};

}  // namespace offers
