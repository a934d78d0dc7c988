#pragma once
#include "engine/core/Global.h"
#include "engine/scene/Component.h"

#include <string>

namespace world {

struct HouseListener {
    static inline engine::Global<bool> InHouse{false, engine::Renew::WithScene};  // the player is in one
};

// A house of a place, on its trigger.
class HouseComponent final : public engine::Component {
public:
    FIELDS(_name)
    const std::string& Name() const;  // its own, else that of its object

private:
    std::string _name;
};

}  // namespace world
