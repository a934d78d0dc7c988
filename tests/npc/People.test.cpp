// Who stands where, and what can be said, without a game around them.

#include "engine/storage/KeyValueStore.h"
#include "engine/time/Clock.h"
#include "game/app/save/Snapshot.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/scenes/GameWiped.h"
#include "game/framework/storage/MockDataService.h"
#include "game/npc/dialogs/DialogsData.h"
#include "game/npc/dialogs/DialogsPool.h"
#include "game/npc/dialogs/DialogsStates.h"
#include "game/npc/dialogs/UnblockDialogSystem.h"
#include "game/npc/spawning/NpcMarkerQuestHelper.h"
#include "game/npc/spawning/NpcSpawnData.h"
#include "game/npc/spawning/NpcSpawnState.h"
#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>

using namespace npc;

namespace {

struct Saves {
    engine::TestFolder folder;
    engine::KeyValueStore saves{folder.Path("saves.db")};
    framework::MockDataService store{saves};
    app::Snapshot snapshot;
    framework::GameWiped wiped;
};

struct Places : testing::Test, Saves {
    Places() {
        EXPECT_TRUE(engine::FromJson(R"({ "Values": [
            { "NpcPrefabName": "Oren", "Points": [
                { "Uid": "Tower", "SpawnKeys": ["found"], "DespawnKeys": ["caught"] },
                { "Uid": "Works", "SpawnKeys": ["caught"], "DespawnKeys": ["freed", "twice"] },
                { "Uid": "Home", "SpawnKeys": ["freed", "twice"] }] },
            { "NpcPrefabName": "Soot", "Points": [{ "Uid": "Home", "SpawnKeys": ["found"] }] }] })",
                                     data));
    }
    std::string Who(const std::string& point) {
        const NpcSpawnState next(data, store);  // as the next start finds it
        const NpcSpawnModel* who = next.WhoStandsAt(point);
        return who ? who->NpcPrefabName : "";
    }
    NpcSpawnData data;
};

}  // namespace

TEST_F(Places, OneKeyLeadsSomebodyOnAndItLasts) {
    NpcSpawnState state(data, store);
    EXPECT_FALSE(state.Hear("freed, or so"));
    EXPECT_TRUE(state.Hear("found"));
    EXPECT_EQ("Oren", Who("Tower"));
    EXPECT_EQ("Soot", Who("Home"));
    EXPECT_FALSE(state.Hear("freed")) << "who stands somewhere doesn't hear what would bring him";
    EXPECT_TRUE(state.Hear("caught"));
    EXPECT_EQ("", Who("Tower"));
    EXPECT_EQ("Oren", Who("Works"));
    EXPECT_TRUE(state.Hear("twice"));
    EXPECT_EQ("Oren", Who("Home")) << "of two with one place the table's first has it";
}

TEST_F(Places, KeepWhomTheTableHasForgotten) {
    store.SetList<NpcSpawnVo>("npcSpawn", {{"Ghost", {"Attic"}}, {"Oren", {"Attic", "Works"}}});
    NpcSpawnState state(data, store);
    EXPECT_EQ("Oren", state.WhoStandsAt("Works")->NpcPrefabName);
    state.Hear("freed");
    const auto saved = store.GetList<NpcSpawnVo>("npcSpawn");
    EXPECT_EQ("Ghost", saved->at(0).Npc);
    EXPECT_EQ((std::vector<std::string>{"Attic", "Home"}), saved->at(1).Points);
}

namespace {

struct Talks : testing::Test, Saves {
    explicit Talks() { Write(rows); }
    void Write(const char* text) {
        EXPECT_TRUE(engine::FromJson(text, data));
        pool.emplace(data);
        states.emplace(*pool, DialogsStates::Record(store, snapshot, wiped), clock);
        system.emplace(happened, *pool, *states);
    }
    void Restart() {
        snapshot.Fire();
        Write(rows);
    }
    std::string Said() {
        std::string all;
        for (const DialogPhraseModel* each : states->GetAvailableDialogs("Mara")) all += each->Uid + " ";
        return all;
    }
    static constexpr const char* rows = R"({
        "_optionValues": [{ "_uid": "Bye", "_type": "Exit" }, { "_uid": "On", "_type": "Phrase" }],
        "_npcPhrasesValues": [{ "_npc": "Mara", "_phrases": [
            { "_uid": "Hello", "_priority": 9, "_icon": "Talk", "_getAccessKeys": ["came"], "_localizationKeys": ["a"], "_options": [{ "_uid": "Bye" }] },
            { "_uid": "Second", "_priority": 5, "_getAccessKeys": ["later", "both"], "_removeAccessKeys": ["both"], "_localizationKeys": ["a"], "_options": [{ "_uid": "On", "_nextDialogUid": "Ask" }] },
            { "_uid": "First", "_priority": 5, "_getAccessKeys": ["came"], "_removeAccessKeys": ["done"], "_localizationKeys": ["a"], "_options": [{ "_uid": "On", "_nextDialogUid": "First" }] },
            { "_uid": "Ask", "_localizationKeys": ["a"], "_options": [{ "_uid": "On", "_nextDialogUid": "Second" }, { "_uid": "Bye", "_quest": "Roof" }] }] }] })";
    engine::Clock clock;
    app::StatisticsHappened happened;
    DialogsData data;
    std::optional<DialogsPool> pool;
    std::optional<DialogsStates> states;
    std::optional<UnblockDialogSystem> system;
};

}  // namespace

TEST_F(Talks, OpenAndCloseByWhatPlayersDo) {
    std::vector<std::string> told;
    states->OnAvailableDialogsChanged().Listen(&clock, [&](const std::string& npc) { told.push_back(npc); });
    happened.Fire("came", 1);
    EXPECT_EQ("First Hello ", Said());
    EXPECT_EQ(1u, told.size()) << "once for each person";
    clock.Advance(1);
    happened.Fire("later", 1);
    EXPECT_EQ("First Second Hello ", Said()) << "of equal rank the earlier one comes first";
    Restart();
    EXPECT_EQ("First Second Hello ", Said());
    happened.Fire("done", 1);
    happened.Fire("both", 1);
    EXPECT_EQ("Hello ", Said()) << "a key that does both closes";
    Restart();
    EXPECT_EQ("Hello ", Said());
}

TEST_F(Talks, TellWhetherTheyLeadToAQuest) {
    NpcMarkerQuestHelper quests(data, NpcMarkerQuestHelper::Record(store, snapshot, wiped));
    const DialogPhraseModel &second = *pool->GetDialog("Mara", "Second"), &ask = *pool->GetDialog("Mara", "Ask");
    EXPECT_EQ("Talk", quests.GetIcon(*pool->GetDialog("Mara", "Hello")));
    EXPECT_EQ("", quests.GetIcon(*pool->GetDialog("Mara", "First"))) << "it goes in a circle";
    EXPECT_EQ("UIicon_Quest", quests.GetIcon(second));
    EXPECT_TRUE(quests.NpcWithQuest(second));
    quests.EndDialog(ask);
    EXPECT_EQ("UIicon_Quest_2", quests.GetIcon(second));
    EXPECT_FALSE(quests.NpcWithQuest(second));
}

TEST_F(Talks, AWrongRowCostsOnlyItself) {
    Write(R"({ "_optionValues": [{ "_uid": "Bye", "_type": "Exit" }, { "_uid": "On", "_type": "Phrase" }],
        "_npcPhrasesValues": [{ "_npc": "Mara", "_phrases": [
            { "_uid": "A", "_localizationKeys": ["a"], "_options": [{ "_uid": "Nobody" }, { "_uid": "On", "_nextDialogUid": "Nowhere" }, { "_uid": "Bye" }] },
            { "_uid": "A", "_localizationKeys": ["b"] }, { "_uid": "Silent" }] }] })");
    ASSERT_EQ(1u, pool->GetAll().size());
    const DialogPhraseModel& phrase = *pool->GetAll().front();
    ASSERT_EQ(1u, phrase.Options.size());
    EXPECT_EQ("Mara.A.Bye", phrase.Options.front().StatisticsEvent);
    EXPECT_EQ("a", phrase.LocalizationKeys.front());
}
