#include "game/ui/support/UIAtlasesInstaller.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "engine/shapes/Sprites.h"
#include "game/app/assets/AssetsLoadingDone.h"
#include "game/ui/support/UIAtlases.h"

namespace ui {

AtlasInitializer::AtlasInitializer(app::AssetsLoadingDone& assetsLoadingDone, UIAtlases& atlases)
    : _assetsLoadingDone(assetsLoadingDone), _atlases(atlases) {
    _assetsLoadingDone.Listen(this, &AtlasInitializer::OnLoaded);
}
void AtlasInitializer::Dispose() { _assetsLoadingDone.Unlisten(this); }
void AtlasInitializer::OnLoaded() { _atlases.SetBundleAtlas(engine::SpriteAtlas::Load("BundleUIAtlases")); }

void UIAtlasesInstaller::InstallBindings() {
    GetWorld().Get<UIAtlases>().Init(_buildInAtlas);
    Bind<AtlasInitializer>().AtStart();
}

}  // namespace ui

SERVICE(ui::AtlasInitializer)
INSTALLER(ui::UIAtlasesInstaller)
