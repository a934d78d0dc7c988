#pragma once
#include "engine/render/Renderer.h"

namespace engine {

// Shows one level at a time: the first from near, later ones as the object shrinks on the screen, none at the end.
class LevelsOfDetail final : public Component {
public:
    struct Level {
        float Height = 0;  // shown down to this share of the picture's height
        std::vector<Ref<Renderer>> Renderers;
        FIELDS(Height, Renderers)
    };
    const std::vector<Level>& Levels() const { return _levels; }
    void SetLevels(std::vector<Level> levels) { _levels = std::move(levels); }
    void Describe(Fields& fields);

    void Choose(const DrawList& view, float pictureHeight);  // for the renderer

private:
    void OnEnable() override;
    void OnDisable() override;
    std::vector<Level> _levels;
};

}  // namespace engine
