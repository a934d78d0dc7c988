#pragma once
#include "engine/scene/SceneObject.h"

#include <string>

namespace engine {

// Shows the head of whoever speaks, alive, on the TextureImage of the same object. Each speaker is a template under
// Speakers/, seen by a camera of its own.
class Speaker final : public Component {
public:
    // The one who speaks already goes on; another starts afresh. False, and nobody is seen, when there is no such name.
    bool Show(const std::string& name);
    const std::string& Name() const { return _name; }
    SceneObject* Who() const { return _who.Get(); }

private:
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    std::string _name;
    Ref<SceneObject> _stage, _who;
};

}  // namespace engine
