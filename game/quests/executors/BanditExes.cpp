// Oren is gone: his trail, the toll camp, the attack on the yard, and what is needed against the Works.

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/SavedRecord.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/checks/QuietMoment.h"
#include "game/chains/points/ChainPoint.h"
#include "game/chains/points/ChainPointManager.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/wearing/InventoryEquipUtil.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/executors/ExecutorBases.h"
#include "game/quests/points/IShowQuestPoint.h"
#include "game/quests/points/QuestPoint.h"
#include "game/quests/scenery/FinderInteractionObjects.h"
#include "game/quests/scenery/QuestScenery.h"
#include "game/quests/support/HandOver.h"
#include "game/stations/model/OpenStation.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/world/doors/HeldKeys.h"
#include "game/world/doors/WorldDoorComponent.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/places/MapLocationsPositionManager.h"

#include <algorithm>
#include <map>

namespace quests {

// --- One boot ---

class MainQuestsStartFindKidnapped final : public engine::Implements<ITutorialExe> {
public:
    explicit MainQuestsStartFindKidnapped(FinderInteractionObjects& finder) : _finder(finder) {}
    std::string Quest() const override { return "StartFindKidnapped"; }
    void StartQuest(const FullInfoQuest&) override {
        for (const char* sign : Signs) _finder.SetMarkerWait(sign);
    }
    void EndQuest() override {
        for (const char* sign : Signs) _finder.RemoveMarkerWait(sign);
    }

private:
    static constexpr const char* Signs[] = {"LandingPlace", "LandingPlaceUp", "First"};
    FinderInteractionObjects& _finder;
};

// --- The laboratory on his raft, which two quests lead to ---

struct LaboratoryExeNeeds {
    using FromContainer = void;
    IShowQuestPoint& _points;
    engine::World& _world;
    app::OpenStation& _openStation;
};
class LaboratoryExe : public APointerExe, protected LaboratoryExeNeeds {
public:
    LaboratoryExe(LaboratoryExeNeeds needs, const char* quest, int start, int end)
        : APointerExe(needs._points, quest, start, end, "Laboratory"), LaboratoryExeNeeds(needs) {}

protected:
    void OnMarkerClick() override {
        for (auto* station : _world.FindAll<stations::UIStationComponent>())
            if (station->Building() == "Laboratory") return _openStation.Fire(*station);
    }
};

class MainQuestsGetReadyAttackShowLaboratory final : public LaboratoryExe {
public:
    explicit MainQuestsGetReadyAttackShowLaboratory(LaboratoryExeNeeds needs)
        : LaboratoryExe(needs, "GetReadyAttack", 0, 2) {}
};

// --- The toll camp ---

struct MainQuestsBanditCampFirstCampNeeds {
    using FromContainer = void;
    LaboratoryExeNeeds _laboratory;
    FinderInteractionObjects& _signs;
    world::HeldKeys& _keys;
    world::WorldDoorClick& _doorClick;
    app::ItemsRefresh& _refresh;
    app::StatisticsManager& _statistics;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsHappened& _happened;
};
class MainQuestsBanditCampFirstCamp final : public LaboratoryExe, MainQuestsBanditCampFirstCampNeeds {
public:
    explicit MainQuestsBanditCampFirstCamp(MainQuestsBanditCampFirstCampNeeds needs)
        : LaboratoryExe(needs._laboratory, DOOR, 1, 4), MainQuestsBanditCampFirstCampNeeds(needs) {
        _happened.Listen(this, [this](const std::string& key, int) {
            if (key == OPENED) TellOfKey();  // wherever the key came from
        });
        _refresh.Listen(this, [this] {  // he has fetched one
            if (_needsKey && HasKey()) TellOfKey();
        });
    }
    void StartStep(const FullInfoQuest& quest) override {
        constexpr int key = 2;
        _needsKey = quest.CurrentStep() == key;
        if (_needsKey && HasKey()) return TellOfKey();
        if (_needsKey) return LaboratoryExe::StartStep(quest);
        LeadTo(DOOR);
        _signs.SetMarkerWait(SMOKE);
    }
    void EndStep() override {
        _needsKey = false;
        LaboratoryExe::EndStep();
        _signs.RemoveMarkerWait(SMOKE);
    }

private:
    static constexpr const char *DOOR = "BanditCamp1", *OPENED = "open.BanditCamp1", *SMOKE = "TollCamp";
    bool HasKey() const {  // or had one on an earlier visit, and has opened the door
        return _keys.Count() > 0 || _statistics.GetEntry(OPENED).Total > 0;
    }
    void TellOfKey() { _statisticsAdd.Fire("item.add.Key", 1); }
    void OnMarkerClick() override {
        if (_needsKey) return LaboratoryExe::OnMarkerClick();
        for (auto* door : _world.FindAll<world::WorldDoorComponent>())
            if (door->Uid == DOOR) return _doorClick.Fire(*door);
    }
    bool _needsKey = false;
};

// The map of the wells lies there from the last guard's end until it is read.
class MainQuestsBanditCamp2QuestMap final : public AExeInPlace {
public:
    MainQuestsBanditCamp2QuestMap(AExeInPlaceNeeds place, ModernQuestConditionComplete& complete)
        : AExeInPlace(place, "BanditCamp2", "Loc_Quest2") {
        complete.Listen(this, [this](const FullInfoQuest& quest, int) {
            if (quest.Uid() == Quest() && Running() && Place()) Arrive(*Place());
        });
    }

private:
    void Arrive(engine::SceneObject& place) override {
        for (auto* point : place.GetAllBelow<QuestPoint>(engine::Inactive::Include))
            if (point->Uid() == "QuestMapPlace") point->Object().SetActive(!IsStepOpen(0) && IsStepOpen(1));
    }
};

// --- The attack on the yard ---

struct BaseAttackExeNeeds {
    using FromContainer = void;
    AExeInPlaceNeeds _place;
    app::SavedRecord<bool, "quest.baseAttack.needRotate"> _needRotate;
    enemies::IIndependentEnemyFabric& _fabric;
    items::PlayerBackpacksManager& _things;
    items::InventoryEquipUtil& _equip;
    app::AddItemGroup& _addItemGroup;
    actions::Movement& _player;
    app::PlayerLookAt& _playerLookAt;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsHappened& _happened;
    enemies::IndependentEnemyDyed& _dyed;
    world::PlayerPlacedOnLocation& _placed;
};
class BaseAttackExe final : public AExeInPlace, BaseAttackExeNeeds {
public:
    explicit BaseAttackExe(BaseAttackExeNeeds needs)
        : AExeInPlace(needs._place, "BaseAttack", "Loc_Base"), BaseAttackExeNeeds(std::move(needs)) {
        _dyed.Listen(this, [this](creatures::IEnemyModel&, engine::SceneObject& fallen) {
            const auto isHe = [&](const auto& each) { return each.second.Get() == &fallen; };
            if (!IsStepOpen(Fight) || std::ranges::none_of(_attackers, isHe)) return;
            _statisticsAdd.Fire("base.enemy.dead", 1);
            if (!IsStepOpen(Fight)) _statisticsAdd.Fire("base.attack.won", 1);  // its music ends
        });
        _happened.Listen(this, [this](const std::string& key, int) {
            if (key == "use.recall.up" && Running() && !IsStepOpen(Fight)) _statisticsAdd.Fire("base.attack.over", 1);
        });
        _placed.Listen(this, [this](engine::Transform&) {
            if (IsStepOpen(Fight)) LookAtNearest();
        });
    }
    void StartQuest(const FullInfoQuest& quest) override {
        SetRotate(true);
        AExeInPlace::StartQuest(quest);
        LookAtNearest();
        if (!quest.IsAnnouncedAgain) HandPistol();
    }
    void EndQuest() override {
        AExeInPlace::EndQuest();
        SetRotate(false);
    }

private:
    enum { Fight };

    // Brings as many attackers as are still to beat, less those who live.
    void Arrive(engine::SceneObject& place) override {
        int missing = Running()->SaveValue->Remaining.at(Fight).Count;
        std::vector<QuestEnemyPlace*> places = place.GetAllBelow<QuestEnemyPlace>();
        std::erase_if(places, [&](const QuestEnemyPlace* each) {
            const bool isTaken = Lives(*each);
            missing -= isTaken;
            return isTaken || each->QuestName != Quest();
        });
        for (const QuestEnemyPlace* each : places) {
            if (missing-- < 1) break;
            const engine::Transform& at = each->GetTransform();
            engine::SceneObject* enemy = _fabric.Create(each->EnemyUid, at.Position(), at.EulerAngles(), true);
            _attackers[each] = enemy;
            const auto* own = each->Object().GetBelow<QuestPoint>(engine::Inactive::Include);
            if (auto* point = enemy && own ? enemy->GetBelow<QuestPoint>() : nullptr) point->SetUid(own->Uid());
        }
    }
    // Not while he is still high above: he would be turned to the ground.
    void LookAtNearest() {
        constexpr float above = 10;
        const engine::SceneObject* nearest = nullptr;
        const auto away = [this](const engine::SceneObject& enemy) {
            return engine::Distance(enemy.GetTransform().Position(), _player.Position());
        };
        for (const auto& [place, enemy] : _attackers)
            if (enemy && (!nearest || away(*enemy) < away(*nearest))) nearest = enemy.Get();
        if (!nearest || !*_needRotate) return;
        const engine::Vector3 at = nearest->GetTransform().Position();
        if (_player.Position().y - at.y < above) _playerLookAt.Fire(at, 1);
    }
    bool Lives(const QuestEnemyPlace& place) const {
        const auto found = _attackers.find(&place);
        const auto* enemy = found != _attackers.end() && found->second
                                ? found->second->Get<enemies::IIndependentEnemyManager>()
                                : nullptr;
        return enemy && !enemy->IsDead();
    }
    void SetRotate(bool on) {
        *_needRotate = on;
        _needRotate.Save();
    }

    // Puts his pistol into his hand, or Mara's own if he has none. Who holds a firearm keeps it: his rifle is better.
    void HandPistol() {
        const items::Cell& held = _things.GetBeltStorage().At(0);
        if (held.Thing && held.Thing->Use == items::ThingUse::Firearms && !held.IsBroken()) return;
        constexpr const char* pistol = "Pistol";
        const auto find = [&] {
            items::Cell* onBelt = _things.GetBelt().GetFirstCellWithItem(pistol);
            return onBelt ? onBelt : _things.GetLargeBackpack().GetFirstCellWithItem(pistol);
        };
        constexpr const char* placement = "Quest.BaseAttack";
        const items::ItemForAdd hers{.Uid = pistol, .Quantity = 1, .Rare = 1};
        if (!find() && !_equip.TryEquip(hers, placement, placement)) {
            items::AddItemData data{.Items = {{hers}}, .Placement = placement, .IfNotEnoughPlaceThenSendToMail = true};
            _addItemGroup.Fire(data);
        }
        items::Cell* cell = find();
        if (!cell) return;
        if (cell->IsBroken()) cell->Repair(cell->Thing->Durability / 3);
        TakeIntoHand(_things,
                     _things.GetBelt().GetFirstCellWithItem(pistol) ? _things.GetBelt() : _things.GetLargeBackpack(),
                     pistol);
    }

    std::map<const void*, engine::Ref<engine::SceneObject>> _attackers;  // by their places
};

// When he has gone up after the fight, the raft hangs where it belongs again.
class BaseAttackExe2 final : public engine::Implements<ITutorialExeBySteps> {
public:
    BaseAttackExe2(world::MapLocationsPositionManager& positions, actions::Movement& player)
        : _positions(positions), _player(player) {}
    std::string Quest() const override { return "BaseAttack"; }
    int StartStepIndex() const override { return 1; }
    int EndStepIndex() const override { return 2; }
    void StartStep(const FullInfoQuest&) override {}
    void EndStep() override {
        if (std::exchange(_isPosReset, true)) return;
        const engine::Vector3 position = _player.Position();
        _positions.ResetPosition();
        _player.SetPosition(position);
    }

private:
    world::MapLocationsPositionManager& _positions;
    actions::Movement& _player;
    bool _isPosReset = false;
};

// --- The sluice ---

// He sees the lake come home before any window opens: he is turned to it, as the post of the handle fills his view.
class MainQuestsAttackHQ final : public engine::Implements<ITutorialExe> {
public:
    MainQuestsAttackHQ(chains::QuietMoment& quiet, chains::ChainPointManager& points, app::PlayerLookAt& lookAt)
        : _quiet(quiet), _points(points), _lookAt(lookAt) {}
    std::string Quest() const override { return "AttackHQ"; }
    void StartQuest(const FullInfoQuest&) override {}
    void EndQuest() override {
        constexpr double untilSeen = 10;
        _quiet.Wait(untilSeen);
        if (const chains::ChainPoint* lake = _points.TryGetPoint("Lake")) _lookAt.Fire(lake->Position(), 2.5f);
    }

private:
    chains::QuietMoment& _quiet;
    chains::ChainPointManager& _points;
    app::PlayerLookAt& _lookAt;
};

}  // namespace quests

SERVICE(quests::MainQuestsStartFindKidnapped)
SERVICE(quests::MainQuestsGetReadyAttackShowLaboratory)
SERVICE(quests::MainQuestsBanditCampFirstCamp)
SERVICE(quests::MainQuestsBanditCamp2QuestMap)
SERVICE(quests::BaseAttackExe)
SERVICE(quests::BaseAttackExe2)
SERVICE(quests::MainQuestsAttackHQ)
