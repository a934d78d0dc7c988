#pragma once
#include "engine/scene/Component.h"

#include <map>
#include <string>

namespace engine {
class Text3D;
}

namespace loot {

// How long it takes until there is something on an islet again, in letters over it.
class DestroyTimeView final : public engine::Component {
public:
    FIELDS(_label)
    void SetTime(const std::string& text) const;

private:
    engine::Ref<engine::Text3D> _label;
};

// Shows the times of all islets. No scene has any.
class DestroyTimesView final : public engine::Component {
public:
    FIELDS(_prefab)
    void SetPoint(const std::string& island, engine::Vector3 position, int secondsRemaining);

private:
    engine::Ref<DestroyTimeView> _prefab;
    std::map<std::string, engine::Ref<DestroyTimeView>> _labels;  // by islet
};

}  // namespace loot
