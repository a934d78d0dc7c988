#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Group;
}

namespace markers {

// Words and signs that the player can read from wherever he stands, or only from so near that they are large enough.
class RotateToPlayer final : public engine::Component {
public:
    FIELDS(_words, _readableFrom)

private:
    void Start() override;
    void Update() override;
    engine::Ref<engine::Transform> _player;
    engine::Ref<engine::Group> _words;  // fade beyond _readableFrom
    float _readableFrom = 7;            // metres, for words of full size
};

}  // namespace markers
