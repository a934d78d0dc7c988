#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace chains {

// A place to which the story sends the player, or his eyes.
class ChainPoint final : public engine::Component {
public:
    FIELDS(_uid)
    const std::string& Uid() const { return _uid; }
    engine::Vector3 Position() const;

private:
    std::string _uid;
};

}  // namespace chains
