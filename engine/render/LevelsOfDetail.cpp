/*
 * Picks which one of several sets of renderers is shown, by the object's size in the picture.
 * While enabled it stands in the world's list of levels; Choose marks the renderers of the other
 * sets as out of level.
 */
#include "engine/render/LevelsOfDetail.h"

#include "engine/render/Lists.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"

namespace engine {

void LevelsOfDetail::OnEnable() { GetWorld().Get<Graphics>().GetLists().levels.push_back(this); }

void LevelsOfDetail::OnDisable() {
    std::erase(GetWorld().Get<Graphics>().GetLists().levels, this);
    // Without this, renderers hidden by the last Choose would keep their mark.
    for (const Level& level : _levels)
        for (const Ref<Renderer>& renderer : level.Renderers)
            if (renderer) renderer->_outOfLevel = false;
}

void LevelsOfDetail::Choose(const DrawList& view, float pictureHeight) {
    Bounds bounds;
    for (const Ref<Renderer>& renderer : _levels.empty() ? std::vector<Ref<Renderer>>() : _levels[0].Renderers)
        if (renderer)
            bounds = bounds.Size == Vector3{} ? renderer->WorldBounds() : bounds.With(renderer->WorldBounds());
    const float height = view.PixelsOf(bounds.Size.Length(), bounds.Center) / pictureHeight;
    bool found = false;
    for (const Level& level : _levels) {
        // The first level that fits wins: with heights 0.5 and 0.1, a share of 0.3 shows the
        // second, 0.05 none.
        const bool shown = !found && height >= level.Height;
        found |= shown;
        for (const Ref<Renderer>& renderer : level.Renderers)
            if (renderer) renderer->_outOfLevel = !shown;
    }
}

void LevelsOfDetail::Describe(Fields& fields) { fields.Field("Levels", _levels); }

}  // namespace engine

COMPONENT(engine::LevelsOfDetail)
