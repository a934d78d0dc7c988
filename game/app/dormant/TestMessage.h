#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Text;
}

namespace app {

// Tells whoever sees a picture that it is of a build for testers. It stays through all scenes; none has it.
class TestMessage final : public engine::Component {
public:
    FIELDS(_text)

private:
    void Start() override;
    engine::Ref<engine::Text> _text;
};

}  // namespace app
