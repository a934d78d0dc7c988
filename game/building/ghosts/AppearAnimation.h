#pragma once
#include "engine/scene/Component.h"

#include <memory>
#include <vector>

namespace engine {
class PropertyBlock;
class Renderer;
}  // namespace engine

namespace building {

// Lets a model fade in and out.
class AppearAnimation final : public engine::Component {
public:
    FIELDS(_renderers, _appearFrames, _disappearFrames)
    void Show() { Fade(1, _appearFrames); }
    void Hide() { Fade(0, _disappearFrames); }
    void SetImmediate(bool shown);

private:
    void Fade(float to, int frames);
    void Apply();
    void Update() override;
    std::vector<engine::Ref<engine::Renderer>> _renderers;  // if empty: all below it
    int _appearFrames = 40, _disappearFrames = 40;          // sixtieths of a second
    float _opacity = 0, _to = 0, _step = 0;                 // _step: a second
    std::shared_ptr<engine::PropertyBlock> _block;
};

}  // namespace building
