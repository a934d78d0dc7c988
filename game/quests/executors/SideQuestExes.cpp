// Quests that stand beside the story.

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/chains/redmarks/ISourceForRedMarks.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/free/MapLocationFreeResourcesManager.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/quests/executors/ExecutorBases.h"
#include "game/quests/support/SpecialQuestDescription.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

namespace quests {

// --- Tinned supper ---

// The player gets hungry enough to enjoy his supper.
class EatCannedExe final : public engine::Implements<ITutorialExe> {
public:
    explicit EatCannedExe(player::ICharacteristicManager& characteristics) : _characteristics(characteristics) {}
    std::string Quest() const override { return "EatCanned"; }
    void StartQuest(const FullInfoQuest& quest) override {
        constexpr int hungry = 60;  // the tin gives 40
        const auto* hunger = _characteristics.GetCharacteristic("Hunger");
        if (!quest.IsAnnouncedAgain && hunger && hunger->Value() > hungry)
            _characteristics.Change("Hunger", {.Type = player::EffectType::to,
                                               .Goal = hungry,
                                               .Value = hunger->Value() - hungry,
                                               .Source = "quest.EatCanned"});
    }
    void EndQuest() override {}

private:
    player::ICharacteristicManager& _characteristics;
};

// --- Skills and cards ---

// Mara speaks of skills once he has read about them.
class LearnSkillExe final : public engine::Implements<ITutorialExe> {
public:
    explicit LearnSkillExe(app::StatisticsHappened& happened) {
        happened.Listen(this, [&, this](const std::string& key, int) {
            if (key == "journal.close" && std::exchange(_needShowDialog, false)) happened.Fire("learn.skill.dialog", 1);
        });
    }
    std::string Quest() const override { return "LearnSkill"; }
    void StartQuest(const FullInfoQuest&) override { _needShowDialog = true; }
    void EndQuest() override { _needShowDialog = false; }

private:
    bool _needShowDialog = false;
};

// The cards have a badge while the quest about them runs, but not longer than Soot is sick.
class LearnPerkStatisticsSender final : public engine::Implements<chains::ISourceForRedMarks> {
public:
    LearnPerkStatisticsSender(ModernQuestStart& start, ModernQuestComplete& complete, app::StatisticsAdd& add,
                              QuestsChecker& quests) {
        start.Listen(this, [&](const FullInfoQuest& quest) {
            if (quest.Uid() == "LearnPerk" && !QuestsChecker::IsQuestCompleted("CureShadow"))
                add.Fire("start.show.LearnPerk", 1);
        });
        complete.Listen(this, [&](const FullInfoQuest& quest) {
            if (quest.Uid() == "LearnPerk" || quest.Uid() == "CureShadow") add.Fire("stop.show.LearnPerk", 1);
        });
        quests.Listen({this, [this] { _marks.Fire(Type(), GetValue()); }});
    }
    chains::RedMarkType Type() const override { return chains::RedMarkType::Perks; }
    int GetValue() const override {
        return QuestsChecker::IsQuestRun("LearnPerk") && !QuestsChecker::IsQuestCompleted("CureShadow");
    }
    void Listen(engine::Callback<chains::RedMarkType, int> listener) override { _marks.Listen(std::move(listener)); }
    void UnListen(engine::Callback<chains::RedMarkType, int> listener) override { _marks.Unlisten(listener); }

private:
    engine::Signal<chains::RedMarkType, int> _marks;
};

// --- What he may have done before ---

// Each level up to the present one counts as reached, also for those who reached it before anybody counted.
class HelperForPreviousStatisticsKey final : public engine::Implements<> {
public:
    HelperForPreviousStatisticsKey(ModernQuestsChange& change, worldmap::IBaseBuildingsManager& buildings,
                                   app::StatisticsManager& statistics, app::StatisticsAdd& add) {
        change.Listen(this, [&](const std::vector<FullInfoQuest>&) {
            for (const auto& [uid, level] : buildings.GetAllBuildingLevels())
                for (int reached = 2; reached <= level; ++reached)
                    if (const std::string key = engine::Format("upgrade.{0}.{1}", uid, reached);
                        statistics.GetEntry(key).Total < 1)
                        add.Fire(key, 1);
        });
    }
};

// If he has enough seeds already, the step is done; else somebody tells him where to look.
class FindSeeds final : public engine::Implements<ITutorialExe> {
public:
    FindSeeds(items::PlayerBackpacksManager& things, app::StatisticsAdd& statisticsAdd)
        : _things(things), _statisticsAdd(statisticsAdd) {}
    std::string Quest() const override { return "FindSeeds"; }
    void StartQuest(const FullInfoQuest& quest) override {
        const Condition& first = quest.DbValue->EndConditions.front();
        const std::string item = first.Event.substr(first.Event.rfind('.') + 1);
        if (_things.GetInventoryWithChests().Count(item) >= first.Count)
            _statisticsAdd.Fire(first.Event, first.Count);
        else if (!quest.IsAnnouncedAgain)
            _statisticsAdd.Fire("start.quest.FindSeeds.aftercheck", 1);
    }
    void EndQuest() override {}

private:
    items::PlayerBackpacksManager& _things;
    app::StatisticsAdd& _statisticsAdd;
};

// --- The steam gear ---

// The gear lies in the mine only while the quest looks for it.
struct FindSteamGearExeNeeds {
    using FromContainer = void;
    AExeInPlaceNeeds _place;
    world::MapLocationCreated& _created;
    loot::MapLocationFreeResourcesManager& _things;
};
class FindSteamGearExe final : public AExeInPlace, FindSteamGearExeNeeds {
public:
    explicit FindSteamGearExe(FindSteamGearExeNeeds needs)
        : AExeInPlace(needs._place, "FindSteamGear", MINE), FindSteamGearExeNeeds(needs) {
        _created.Listen(this, [this](const std::string& location, engine::SceneObject& root) {
            if (location == MINE && !Running()) Show(root, false);
        });
    }

private:
    static constexpr const char* MINE = "Loc_Old_mine";
    void Arrive(engine::SceneObject& place) override { Show(place, true); }
    void Show(engine::SceneObject& place, bool on) {
        for (auto* gear : place.GetAllBelow<loot::FreeResComponentMarker>(engine::Inactive::Include))
            if (gear->Uid == "FreeRes_EngineSteamGear")
                gear->Object().SetActive(on && (gear->Object().Active() || _things.CreateResource(MINE, *gear)));
    }
};

// --- For a journey ---

// Once Mara has spoken, a page tells what the dryer takes.
class MainQuestsMeatDryer final : public engine::Implements<ITutorialExe> {
public:
    MainQuestsMeatDryer(items::Items& items, SpecialQuestDescription& description, app::StatisticsHappened& happened) {
        happened.Listen(this, [&, this](const std::string& key, int) {
            if (key != "dialog.close.MeatDryer" || !std::exchange(_needShowWindow, false)) return;
            if (const items::Recipe* recipe = items.GetRecipe("MeatDryer")) description.Show(*recipe);
        });
    }
    std::string Quest() const override { return "MeatDryer"; }
    void StartQuest(const FullInfoQuest&) override { _needShowWindow = true; }
    void EndQuest() override { _needShowWindow = false; }  // he may have built one before

private:
    bool _needShowWindow = false;
};

}  // namespace quests

SERVICE(quests::EatCannedExe)
SERVICE(quests::LearnSkillExe)
SERVICE(quests::LearnPerkStatisticsSender)
SERVICE(quests::HelperForPreviousStatisticsKey)
SERVICE(quests::FindSeeds)
SERVICE(quests::FindSteamGearExe)
SERVICE(quests::MainQuestsMeatDryer)
