#pragma once
#include "engine/container/Container.h"

#include <string>

namespace engine {
class SceneObject;
}

namespace loot {

class DropGeneratorSaver final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "drop.generator.saver";

    // What names a spot in all saves: where it lies below the top object of its scene, in centimetres. That object may
    // move.
    static std::string GetComponentUnique(const engine::SceneObject& spot);
};

}  // namespace loot
