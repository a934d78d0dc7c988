// What limits building on the ground.

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/ground/TransformBinding.h"
#include "game/building/limits/IBuildLimit.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewBuildProxyHelper.h"
#include "game/building/preview/PreviewTrigger.h"
#include "game/stations/extractors/ExtractorInstance.h"
#include "game/stations/extractors/ExtractorManager.h"
#include "game/stations/extractors/Extractors.h"

#include <algorithm>

namespace building {
namespace {

using engine::Vector3;

bool IsOnRaft() { return ExtendBuildManager::BuildKey == NewBuildKey::Raft_Island; }
bool IsBonfire(const std::string& uid) { return uid == "Bonfire"; }
bool IsTurret(const std::string& uid) { return uid.find("Turret") != std::string::npos; }

struct GroundLimitNeeds {
    using FromContainer = void;
    NewBuildProxyHelper& _pieces;
    TransformBinding& _raft;
    const app::ExtraSettings& _settings;
};

// Measures from the place that the player has chosen. Heights don't count.
class AGroundLimit : public engine::Implements<IBuildLimit>, protected GroundLimitNeeds {
public:
    explicit AGroundLimit(GroundLimitNeeds needs) : GroundLimitNeeds(needs) {}

protected:
    engine::Vector2 OnMap(Vector3 position) const { return _raft.Get().PointToWorld(position).xz(); }
    std::vector<engine::Vector2> Find(bool (*is)(const std::string& uid)) const {
        std::vector<engine::Vector2> places;
        for (const NewBuildFullValue& each : _pieces.GetExtended())
            if (is(each.Value->Uid)) places.push_back(each.Value->Position.xz());
        return places;
    }
};

}  // namespace

class ExclusionZoneLimit final : public AGroundLimit {
public:
    using AGroundLimit::AGroundLimit;
    std::string AlertIfNotOk() const override { return "NotSoClose"; }
    bool IsOk(Vector3 position, const NewConstructionsValue& construction) override {
        return !IsBonfire(construction.Uid) || std::ranges::none_of(Find(IsBonfire), [&](engine::Vector2 fire) {
            return Distance(fire, OnMap(position)) < construction.ExclusionZoneForExtend;
        });
    }
};

class EnterAnotherObject final : public engine::Implements<IBuildLimit, IBuildLimitWithTrigger> {
public:
    std::string AlertIfNotOk() const override { return "Another.Limit"; }
    void SetTrigger(PreviewTrigger& trigger) override {
        _trigger = &trigger;
        if (IsOnRaft()) return;
        for (const char* harmless : {"Sand", "DestroyIfNeed", "NonStop", "Water"}) trigger.AddExpectTag(harmless);
        trigger.AddExpectLayer("ResOnIsland");
    }
    bool IsOk(Vector3, const NewConstructionsValue&) override {
        return IsOnRaft() || !_trigger || !_trigger->IsCollide();
    }

private:
    engine::Ref<PreviewTrigger> _trigger;
};

class BonfireTurretDistanceLimit final : public AGroundLimit {
public:
    using AGroundLimit::AGroundLimit;
    std::string AlertIfNotOk() const override { return "NoBonfire"; }
    bool IsOk(Vector3 position, const NewConstructionsValue& construction) override {
        return IsOnRaft() || !IsTurret(construction.Uid) ||
               std::ranges::any_of(Find(IsBonfire), [&](engine::Vector2 fire) {
                   return Distance(fire, OnMap(position)) <= _settings.BonfireTurretBuildRadius;
               });
    }
};

class BonfireTurretCountLimit final : public AGroundLimit {
public:
    using AGroundLimit::AGroundLimit;
    std::string AlertIfNotOk() const override { return "TooManyTurrets"; }
    bool IsOk(Vector3 position, const NewConstructionsValue& construction) override {
        const auto fires = IsTurret(construction.Uid) ? Find(IsBonfire) : std::vector<engine::Vector2>();
        if (fires.empty()) return true;
        const engine::Vector2 nearest =
            *std::ranges::min_element(fires, {}, [&](engine::Vector2 fire) { return Distance(fire, OnMap(position)); });
        return static_cast<float>(std::ranges::count_if(Find(IsTurret), [&](engine::Vector2 turret) {
                   return Distance(turret, nearest) <= _settings.BonfireTurretBuildRadius;
               })) < _settings.BonfireMaxTurretCount;
    }
};

struct ExtractorExclusionZoneLimitNeeds {
    using FromContainer = void;
    stations::Extractors& _extractors;
    engine::Lazy<stations::ExtractorManager> _extractorManager;
    NewConstructions& _constructions;
    NewBuildData& _data;
    TransformBinding& _raft;
};
class ExtractorExclusionZoneLimit final : public engine::Implements<IBuildLimit>, ExtractorExclusionZoneLimitNeeds {
public:
    explicit ExtractorExclusionZoneLimit(ExtractorExclusionZoneLimitNeeds needs)
        : ExtractorExclusionZoneLimitNeeds(needs) {}
    std::string AlertIfNotOk() const override { return "ExtractorNear"; }
    bool IsOk(Vector3 position, const NewConstructionsValue& construction) override {
        if (IsOnRaft() || !_extractors.Find(construction.Uid)) return true;
        Vector3 at = _raft.Get().PointToWorld(position);
        at.y = position.y;
        return std::ranges::none_of(_extractorManager->GetAll(), [&](const stations::ExtractorInstance* other) {
            const NewConstructionsValue* row = _constructions.Find(other->Model.Uid);
            const auto& here = _data.GetAll(ExtendBuildManager::LocationBuildKey);
            const auto piece = std::ranges::find(here, other->Uid, &NewBuildValue::Unique);
            return row && piece != here.end() &&
                   Distance(piece->Position, at) < construction.ExclusionZoneForExtend + row->ExclusionZoneForExtend;
        });
    }
};

}  // namespace building

SERVICE(building::ExclusionZoneLimit)
SERVICE(building::EnterAnotherObject)
SERVICE(building::BonfireTurretDistanceLimit)
SERVICE(building::BonfireTurretCountLimit)
SERVICE(building::ExtractorExclusionZoneLimit)
