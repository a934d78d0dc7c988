#pragma once
#include "engine/scene/Component.h"
#include "game/world/flight/TurnSwitcher.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Material;
class Renderer;
}  // namespace engine

namespace world {

// On the collider of a lever.
class AbstractSwitcher : public engine::Component {
public:
    FIELDS(Type)
    TypeSwitchers Type = TypeSwitchers::Burner;
    virtual void Select(bool isSelect, bool isEnabled) = 0;  // under the crosshair, and can be used
};

// Tells by its colour whether it can be used.
class SwitcherWithChangeMaterials final : public AbstractSwitcher {
public:
    FIELDS_AFTER(AbstractSwitcher, _stickRenderers, _nonActive, _activeEnabled, _activeDisabled)
    void Select(bool isSelect, bool isEnabled) override;

private:
    std::vector<engine::Ref<engine::Renderer>> _stickRenderers;
    std::shared_ptr<engine::Material> _nonActive, _activeEnabled, _activeDisabled;
    const engine::Material* _last = nullptr;
};

// What moves when a lever is used.
class AbstractSwitcherShower : public engine::Component {
public:
    virtual void Show() = 0;
};

// Winds up the crank.
class EnergyUpSwitcherShower final : public AbstractSwitcherShower {
public:
    FIELDS_AFTER(AbstractSwitcherShower)
    void Show() override;
};

}  // namespace world
