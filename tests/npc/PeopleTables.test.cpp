// What the tables of people, talks and words must hold, so that nobody stands before somebody who says nothing.

#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/app/assets/ResourceManager.h"
#include "game/chains/rows/ChainsData.h"
#include "game/framework/localization/Localization.h"
#include "game/items/artefacts/ArtefactCostsData.h"
#include "game/items/table/Items.h"
#include "game/npc/dialogs/DialogsData.h"
#include "game/npc/dialogs/DialogsPool.h"
#include "game/npc/dialogs/ModernDialogData.h"
#include "game/npc/spawning/NpcSpawnData.h"
#include "game/npc/spawning/NpcView.h"
#include "game/npc/trader/TraderServicesManager.h"
#include "game/ui/support/UIAtlases.h"
#include "tests/support/Keys.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

using namespace npc;

namespace {

struct PeopleTables : testing::Test {
    void ExpectText(const std::string& id) {
        const std::string text = game.Get<framework::LocalizationManager>().Get(id);
        EXPECT_NE(framework::LocalizationManager::EXEPTION, text) << id;
        EXPECT_NE(framework::LocalizationManager::NO_TRANSLATE, text) << id;
    }
    // An answer tells its own key, an accepted quest "Npc." and its uid.
    bool Comes(const std::string& key) {
        for (const auto& phrase : pool.GetAll())
            for (const DialogOptionModel& option : phrase->Options)
                if (option.StatisticsEvent == key) return true;
        for (const ModernDialogValue& words : game.Get<ModernDialogData>().GetAll())
            if (ModernDialogData::GetShowEndEvent(words.Uid) == key) return true;
        return IsTold(key) || IsTold(key.substr(0, key.size() - 1) + "{0}");  // or with a number
    }
    bool IsAskedForByAChain(const std::string& words) {
        for (const chains::ChainValue& chain : game.Get<chains::ChainsData>().Chains)
            for (const chains::ChainStepValue& step : chain.Steps)
                if (step.Type == chains::EStep::Dialog && std::ranges::count(step.Parameters, "dialog: " + words))
                    return true;
        return false;
    }
    engine::Play game{{.Scene = "Game"}};
    DialogsPool& pool = game.Get<DialogsPool>();
};

bool Ends(const DialogPhraseModel& phrase, std::set<const DialogPhraseModel*> entered = {}) {
    if (phrase.Options.empty()) return true;
    if (!entered.insert(&phrase).second) return false;
    return std::ranges::any_of(phrase.Options, [&](const DialogOptionModel& option) {
        return option.Type != EOptionType::Phrase || Ends(*option.NextDialog, entered);
    });
}

}  // namespace

TEST_F(PeopleTables, EverybodyHasAFigureAPlaceAndAReasonToCome) {
    std::set<std::string> points;
    for (const NpcSpawnValue& who : game.Get<NpcSpawnData>().Values) {
        SCOPED_TRACE(who.NpcPrefabName);
        const auto prefab =
            game.GetWorld().Get<app::ResourceManager>().GetPrefab(app::ResourceFolders::Npc, who.NpcPrefabName);
        ASSERT_TRUE(prefab);
        EXPECT_TRUE(prefab->Object().Get<NpcView>());
        EXPECT_FALSE(who.Points.empty());
        for (const NpcSpawnPointValue& point : who.Points) {
            EXPECT_TRUE(points.insert(point.Uid).second) << point.Uid;
            EXPECT_FALSE(point.SpawnKeys.empty());
            for (const auto* keys : {&point.SpawnKeys, &point.DespawnKeys})
                for (const std::string& key : *keys) EXPECT_TRUE(Comes(key)) << key;
        }
    }
}

TEST_F(PeopleTables, EveryTalkCanBeHeardAnsweredAndEnded) {
    std::size_t rows = 0;
    std::set<std::string> uids;
    for (const DialogNpcPhrasesValue& person : game.Get<DialogsData>().NpcPhrasesValues())
        for (const DialogPhraseValue& row : person._phrases) {
            SCOPED_TRACE(row._uid);
            ++rows;
            EXPECT_TRUE(uids.insert(row._uid).second) << "two people demand for a phrase by its name alone";
            EXPECT_EQ(std::string::npos, (person._npc + row._uid).find('.'));
            const DialogPhraseModel* phrase = pool.GetDialog(person._npc, row._uid);
            ASSERT_TRUE(phrase);
            EXPECT_EQ(row._options.size(), phrase->Options.size());
            EXPECT_TRUE(Ends(*phrase));
            EXPECT_TRUE(game.GetWorld().Get<ui::UIAtlases>().GetSprite(row._icon));
            for (const std::string& line : row._localizationKeys) ExpectText(line);
            for (const DialogOptionModel& option : phrase->Options) {
                ExpectText(option.LocalizationKey);
                EXPECT_TRUE(option.Type != EOptionType::OpenShop ||
                            std::ranges::count(TraderServicesManager::Tabs(), option.Uid))
                    << option.Uid;
            }
            for (const std::string& key : row._getAccessKeys) {
                EXPECT_TRUE(Comes(key)) << key;
                EXPECT_FALSE(std::ranges::count(row._removeAccessKeys, key)) << "it would never open";
            }
            for (const std::string& key : row._removeAccessKeys) EXPECT_TRUE(Comes(key)) << key;
            if (const DialogRequirementModel* demand = pool.GetRequirement(row._uid)) {
                EXPECT_FALSE(pool.GetRequirement(demand->FallBackDialog->Uid));
                EXPECT_TRUE(demand->Undone.empty() || Comes(demand->Undone)) << demand->Undone;
                EXPECT_EQ(phrase->Options[0].Quest, demand->FallBackDialog->Options[0].Quest) << "its prize is due";
                for (const std::string& item : demand->Items)
                    EXPECT_EQ(item, game.Get<items::Items>().Get(items::ThingType(item))->Uid.Uid);
            } else {
                EXPECT_TRUE(row._requirement._items.empty()) << "nobody asks for it";
            }
        }
    EXPECT_EQ(rows, pool.GetAll().size());
}

// One that stays open hides all that come after it, but for those that a quest has closed when its end opens this one.
TEST_F(PeopleTables, NoPhraseStaysBeforeTheOthersForGood) {
    for (const auto& phrase : pool.GetAll())
        for (const auto& other : pool.GetAll()) {
            const bool stays = !phrase->GetAccessKeys.empty() && phrase->RemoveAccessKeys.empty();
            const bool isOver = std::ranges::any_of(other->RemoveAccessKeys, [&](const std::string& key) {
                return key.starts_with("start.quest.") &&
                       std::ranges::count(phrase->GetAccessKeys, "end" + key.substr(5));
            });
            const bool isLater = !other->GetAccessKeys.empty() && other->Priority > phrase->Priority && !isOver;
            EXPECT_FALSE(stays && isLater && other->Npc == phrase->Npc) << phrase->Uid << " hides " << other->Uid;
        }
}

TEST_F(PeopleTables, WordsHaveASpeakerAndAStart) {
    auto& table = game.Get<ModernDialogData>();
    std::set<std::string> uids;
    for (const ModernDialogValue& words : table.GetAll()) {
        SCOPED_TRACE(words.Uid);
        EXPECT_TRUE(uids.insert(words.Uid).second);
        ASSERT_FALSE(words.Phrases.empty());
        if (words.StartKeyShort.empty()) {
            EXPECT_TRUE(Comes(words.StartKey)) << words.StartKey;
        } else {
            EXPECT_EQ(ModernDialogData::GetStartEvent(words.Uid), words.StartKeyShort);
            EXPECT_TRUE(IsAskedForByAChain(words.Uid)) << "nobody ever says them";
        }
        for (const ModernDialogPhrase& phrase : words.Phrases) {
            const ModernDialogCharacter* who = table.GetCharacter(phrase.Character);
            ASSERT_TRUE(who) << phrase.Character;
            if (who->Uid == "Map") continue;
            ExpectText(phrase.Text), ExpectText(who->Name);
            EXPECT_TRUE(game.GetWorld().Get<engine::Resources>().Get<engine::Template>("Speakers/" + who->Asset));
        }
    }
}

// The row of rarity 0 and 0 stars serves whatever has no row of its own.
TEST_F(PeopleTables, EveryOperationHasAPriceForAnyFind) {
    for (const items::ArtefactCostValue& operation : game.Get<items::ArtefactCostsData>().Data())
        for (const items::ArtefactCostByPlace& place : operation.Places)
            EXPECT_TRUE(std::ranges::any_of(place.Artefacts, [](const items::ArtefactCostByType& row) {
                return !row.Stars && !row.Rare && row.Kind == "Any" && !row.Costs1.empty();
            })) << engine::ToText(operation.Operation);
}
