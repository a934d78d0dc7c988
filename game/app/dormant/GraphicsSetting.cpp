#include "game/app/dormant/GraphicsSetting.h"

#include "engine/render/Material.h"
#include "game/framework/tables/Table.h"

namespace app {

void GraphicsSetting::SetGraphics(bool outline) {
    const auto set = [&](const std::string& name, float width) {
        const auto material = _resources->Get<engine::Material>(name);
        if (!material) return;
        material->SetShader(outline ? _cell : _default);
        if (!outline) return;
        material->SetColor("_OutlineColor", {0, 0, 0, 1});
        material->SetFloat("_OutlineWidth", width);
    };
    for (const std::string& name : _mainMaterials) set(name, name.ends_with("Axe2") ? 0.02f : 0.3f);
    set(_armsMaterial, 0.1f);
}

}  // namespace app

TABLE(app::GraphicsSetting, "GraphicsSetting")
