#pragma once
#include "engine/scene/Component.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/building/pieces/IDestroyable.h"

#include <string>

namespace stations {

// A component below a station that shows how far something has grown in it.
struct IChangesOnStation {
    virtual ~IChangesOnStation() = default;
    virtual void Change(float percent) = 0;
};

// Makes a placed piece a station.
class UIStationComponent final : public engine::Component,
                                 public virtual building::IUiBuildingComponent,
                                 public virtual building::IDestroyable {
public:
    FIELDS(_station, Uid)
    building::EBuildingType Type() const override { return building::EBuildingType::Station; }
    std::string Building() const override { return _station; }
    void OnDestroyed() override { Disposed.Fire(); }
    void Change(float percent);

private:
    std::string _station;
};

}  // namespace stations
