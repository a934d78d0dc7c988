#include "tests/support/Story.h"

#include "engine/core/Fields.h"
#include "engine/core/Find.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/storage/Files.h"
#include "engine/storage/KeyValueStore.h"
#include "game/actions/body/Movement.h"
#include "game/app/assets/AssetsBundlesState.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/app/startup/Loading.h"
#include "game/chains/engine/ChainsState.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/save/ChainSaveService.h"
#include "game/enemies/core/IndependentEnemyForQuest.h"
#include "game/framework/storage/MockDataService.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/menus/settings/SettingsSaved.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/ICoins.h"
#include "game/offers/daily/DailyRewardsState.h"
#include "game/offers/timeoffers/TimeOfferStates.h"
#include "game/quests/core/ModernQuestSaver.h"
#include "game/quests/core/ModernQuestsDb.h"
#include "game/shop/mail/MailManager.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "game/worldmap/base/BaseBuildingsData.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/base/BiomeManager.h"

#include <gtest/gtest.h>

#include <fstream>
#include <stdexcept>

namespace {

template <class T>
void ReadTable(const std::string& name, T& table) {
    std::ifstream file(engine::ContentOfProgram() + "/tables/" + name + ".json");
    if (!engine::FromJson(std::string(std::istreambuf_iterator(file), {}), table))
        throw std::runtime_error("no " + name);
}

// Writes that all chains are done, and that he was last in the yard.
void Tell(engine::KeyValueStore& store, bool isLed) {
    chains::ChainsData table;
    ReadTable("ChainsData", table);
    std::vector<chains::ChainSaveValue> finished;
    for (const chains::ChainValue& chain : table.Chains)
        if (!isLed || !IsAside(chain))
            finished.push_back({.Uid = chain.Uid, .ChainStatus = chains::EChainStatus::Finished});
    using Place = app::BootstrapSceneState;
    framework::MockDataService data(store);
    data.SetList(chains::ChainSaveService::SAVE_KEY, finished);
    data.SetObject("bootstrapScene", app::BootstrapSceneVo{.zone = Place::DEFAULT_ZONE, .name = Place::DEFAULT_SCENE});
}
// Writes that all quests but the daily ones are done and paid, with the yard's ruins as he found them.
void TellQuests(engine::KeyValueStore& store) {
    quests::ModernQuestsDb table;
    ReadTable("ModernQuestsDb", table);
    std::vector<quests::ModernQuestSaveValue> done;
    for (const quests::ModernQuest& quest : table.GetAll())
        if (quest.Kind != quests::ModernQuestKind::Daily)
            done.push_back({.Uid = quest.Uid, .State = quests::ModernQuestState::Completed, .IsTookReward = true});
    worldmap::BaseBuildingsData yard;
    ReadTable("BaseBuildingsData", yard);
    std::vector<worldmap::BaseBuildingSaveValue> ruins;
    for (const worldmap::BaseBuildingValue& row : yard.GetAll())
        if (row.Type != worldmap::BaseBuildingType::Trash) ruins.push_back({.Uid = row.Uid, .Level = row.StartLevel});
    framework::MockDataService data(store);
    data.SetList(quests::ModernQuestSaver::SAVE_KEY, done);
    data.SetList("base.buildings.save.value", ruins);
}
// Writes that he has had all gifts and time offers.
void TellOffers(engine::KeyValueStore& store) {
    using offers::DailyRewardsData, offers::DailyRewardsVo, offers::ERewardStatus;
    framework::MockDataService data(store);
    DailyRewardsData gifts;
    ReadTable("DailyRewardsData", gifts);
    data.SetObject("dailyRewards",
                   DailyRewardsVo{.Statuses = std::vector(gifts.GetAll().size(), ERewardStatus::Collected)});
    offers::TimeOfferSettingsData offers;
    ReadTable("TimeOfferSettingsData", offers);
    offers::TimeOffersVo soldOut;
    for (const offers::TimeOfferSettings& row : offers.Offers())
        soldOut.OffersVo.push_back({.Uid = row.Uid, .StartShowTick = 1, .ShowCounter = 1});
    data.SetObject("timeOffers", soldOut);
}

engine::PlayOptions Told(engine::PlayOptions options, Visitors visitors) {
    if (!options.Saved)
        options.Saved = [visitors](engine::KeyValueStore& store) {
            Tell(store, visitors.Guides);
            if (!visitors.Quests) TellQuests(store);
            if (!visitors.Offers) TellOffers(store);
        };
    return options;
}

// Empties a place that has just come, before anything in it wakes up.
void RemoveEnemies(engine::Scene& place) {
    for (engine::SceneObject* top : place.Roots()) {
        if (engine::SceneObject* enemies = top->Child("Enemies")) enemies->DestroyNow();
        if (engine::SceneObject* quests = top->Child("Quests"))
            for (auto* guard : quests->GetAllBelow<enemies::IndependentEnemyForQuest>(engine::Inactive::Include))
                guard->Object().DestroyNow();
    }
}

}  // namespace

void TellStoryUntil(engine::KeyValueStore& store, const std::string& quest) {
    Tell(store, false), TellQuests(store), TellOffers(store);
    if (quest.empty()) return;
    framework::MockDataService data(store);
    auto chains = *data.GetList<chains::ChainSaveValue>(chains::ChainSaveService::SAVE_KEY);
    auto& story = *engine::FindBy(chains, &chains::ChainSaveValue::Uid, std::string("Story"));
    story.StepUid = quest, story.ChainStatus = chains::EChainStatus::Active;
    data.SetList(chains::ChainSaveService::SAVE_KEY, chains);
    quests::ModernQuestsDb table;
    ReadTable("ModernQuestsDb", table);
    auto quests = *data.GetList<quests::ModernQuestSaveValue>(quests::ModernQuestSaver::SAVE_KEY);
    for (bool isToCome = false; const quests::ModernQuest& row : table.GetAll()) {
        isToCome |= row.Uid == quest;
        if (isToCome && !row.Act.empty()) std::erase_if(quests, [&](const auto& each) { return each.Uid == row.Uid; });
    }
    data.SetList(quests::ModernQuestSaver::SAVE_KEY, quests);
    if (engine::FindBy(quests, &quests::ModernQuestSaveValue::Uid, std::string("DestroyFence")))
        data.SetObject("biome.evolution", worldmap::BiomeSaveValue{.CurrentOpenedLevel = 0});
}

void AfterStory::Start() {
    RaftPlay::Start();
    KeepQuiet();
}
void AfterStory::KeepQuiet() {
    GetWorld().Get<engine::Scenes>().Loaded.Listen(this, [this](engine::Scene& place, engine::LoadMode mode) {
        auto* gates = GetProgram().GetSceneContainer().TryResolve<app::BlockMechanicsService>();
        if (mode != engine::LoadMode::Add || !gates) return;
        if (!_visitors.Burrower) gates->BlockWithoutSave(app::EMechanic::Noise);
        if (!_visitors.Enemies) RemoveEnemies(place);
    });
}

bool IsAside(const chains::ChainValue& chain) {
    const chains::EStep first = chain.Steps.front().Type;
    return first == chains::EStep::UiGuide || first == chains::EStep::FpsTutorial;
}
std::string StepNow(engine::Play& game) {
    auto* state = game.GetProgram().GetSceneContainer().TryResolve<chains::ChainsState>();
    if (!state) return "";
    const auto& rows = game.Get<chains::ChainsData>().Chains;
    const auto isHint = [&](const chains::IChain& each) {
        const auto* row = engine::FindBy(rows, &chains::ChainValue::Uid, each.Uid());
        const auto* step = row && each.CurrentStep()
                               ? engine::FindBy(row->Steps, &chains::ChainStepValue::Uid, each.CurrentStep()->Uid())
                               : nullptr;
        return step && step->Type == chains::EStep::ScreenHint;
    };
    const chains::IChain* chain = state->ActiveChain();
    if (!chain) chain = state->Find(chains::ChainPlace::Background, isHint);
    if (!chain) chain = state->Find(chains::ChainPlace::Background);
    return chain && chain->CurrentStep() ? chain->Uid() + "." + chain->CurrentStep()->Uid() : "";
}

AfterStory::AfterStory(engine::PlayOptions options, Visitors visitors)
    : RaftPlay(Told(std::move(options), visitors)), _visitors(visitors) {
    KeepQuiet();
    app::AssetsBundlesState::IsLoaded = true;  // he came past the start
    using world::MapLocationManager;
    if (!MapLocationManager::CurrentLocation->empty())
        Until([] { return MapLocationManager::IsPreLoaded && !MapLocationManager::IsLoading; }, 5);
}

void PassFirstScreens(engine::Play& game) {
    const auto isThere = [&] { return game.IsOpen("OnBoardingWindow") || game.IsOpen("SubscriptionWindow"); };
    ASSERT_TRUE(game.Until(isThere)) << "no first screen came";
    for (int i = 0; i < 5 && isThere(); ++i) game.Seconds(0.4), game.PressBack(), game.Seconds(0.4);
    EXPECT_FALSE(isThere());
}

void RaftPlay::WaitForRaft() {
    ASSERT_TRUE(Until([&] { return !Get<app::Loading>().Object().Active(); }));
    Seconds(0.5);
}
void RaftPlay::WalkAhead(double seconds) {
    auto thumb = Finger(1);
    thumb.Down(engine::Vector2{200, 200});
    Frames(1);
    thumb.MoveBy({0, 84});
    Seconds(seconds);
    thumb.Up();
}
void RaftPlay::GoDown(const std::string& place) {
    Get<world::EnterZone>().Fire("FirstZone", place, true);
    ASSERT_TRUE(Until([] { return world::RecallManager::OnSurface && !world::MapLocationManager::IsLoading; }, 5));
    Seconds(1);
}

stations::UIStationComponent& RaftPlay::Place(const std::string& station, engine::Vector3 at) {
    const auto piece =
        GetWorld().Get<engine::Resources>().Get<engine::Template>("ConstructionZarrow/" + station + ".0");
    engine::SceneObject& object =
        engine::Instantiate(GetProgram().GetSceneContainer(), piece->Object(), {.Parent = &At("Raft")});
    object.GetTransform().SetLocalPosition(at);
    object.SetLayer("BuildingInteraction");
    auto& component = *object.Get<stations::UIStationComponent>();
    component.Uid += ".1";
    Get<stations::StationManager>().InitializeStation(component);
    return component;
}

void RaftPlay::Give(const std::string& item, int count, int rare) {
    items::AddItemData data{.Items = {item, count, 0, rare}};
    Get<app::AddItemGroup>().Fire(data);
    Frames(2);  // it is saved
}
actions::Movement& RaftPlay::Player() { return *GetWorld().Find<actions::Movement>(); }
void RaftPlay::Hold(const std::string& item) {
    items::IStorage& belt = Get<items::PlayerBackpacksManager>().GetBeltStorage();
    belt.At(0).Set(Get<items::Items>().Get(item));
    belt.Fire();
    Seconds(1);
}
void RaftPlay::StrikeWhenPressed() {
    Get<app::GameSettings>().SetAttackMode(actions::EAttackMode::Advanced);
    Get<menus::SettingsSaved>().Fire();
}
int& RaftPlay::Dublons() { return Get<app::PlayerManager>().GetPlayerJson()->Dublon; }
int RaftPlay::Coins() { return Get<money::ICoins>().Get(money::CoinsType::Soft); }
int RaftPlay::InMail(const std::string& item) {
    int count = 0;
    for (const auto& each : Get<shop::MailManager>().GetMessages())
        if (each.Item == item) count += each.Quantity;
    return count;
}
void RaftPlay::FillBackpack() {
    auto& things = Get<items::PlayerBackpacksManager>();
    const auto& table = Get<items::Items>().List;
    things.WornBackpack().Put(*Get<items::Items>().Get("CoolBackpack"));
    int next = 0;
    for (items::Cell& cell : things.GetLargeBackpack().Cells()) {
        while (table[next].Kind == items::ThingClass::Bag) ++next;
        if (!cell.IsBlocked()) cell.Put(table[next], table[next].StackSize), ++next;
    }
}
int RaftPlay::Has(const std::string& item) {
    return Get<items::PlayerBackpacksManager>().GetInventoryWithBags().Count(item);
}
std::string RaftPlay::Complaints() const {
    std::string all;
    for (const engine::LogMessage& message : Log())
        if (message.Kind != engine::LogKind::Log) all += message.Text + "\n" + message.Stack;
    return all;
}
std::map<std::string, int> RaftPlay::Everything() {
    std::map<std::string, int> all;
    for (items::IStorage* storage : Get<items::ContainersFactory>().GetAllSavedContainers())
        for (const items::Cell& cell : storage->Cells())
            if (cell.Thing) all[cell.Thing->Uid.Uid] += cell.Quantity;
    return all;
}
