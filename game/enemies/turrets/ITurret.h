#pragma once
#include <memory>

namespace enemies {

class TurretInstance;
struct Turret;
struct TurretSettings;

// Makes a placed turret shoot. Initialize, SetInstance and SetCurrentAmmo come first.
struct ITurret {
    virtual ~ITurret() = default;
    virtual const std::shared_ptr<TurretInstance>& InstanceData() const = 0;
    virtual void Initialize(const TurretSettings& settings, const Turret& turret) = 0;
    virtual void SetInstance(std::shared_ptr<TurretInstance> instance) = 0;
    virtual void SetCurrentAmmo(int ammo) = 0;
    virtual void Reload() = 0;
};

}  // namespace enemies
