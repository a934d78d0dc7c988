#pragma once
#include "engine/core/Global.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

#include <string>

namespace world {

struct HouseListener {
    static inline engine::Global<int> InHouse{0,
                                              engine::Renew::WithScene};  // how many the player is in: they may overlap
};

// A house of a place, on its trigger.
class HouseComponent final : public engine::Component, public engine::ITouch {
public:
    FIELDS(_name)
    const std::string& Name() const;  // its own, else that of its object

private:
    void OnEnter(engine::Collider& other) override;
    void OnLeave(engine::Collider& other) override;
    void OnDisable() override { Set(false); }
    void Set(bool isInside);
    std::string _name;
    bool _isInside = false;
};

}  // namespace world
