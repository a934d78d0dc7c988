#pragma once
#include "engine/scene/Installer.h"

#include <string>

namespace app {
struct AssetsLoadingDone;
}

namespace ui {

class UIAtlases;

// Adds the icons of the downloaded assets once these are there.
class AtlasInitializer final : public engine::Implements<engine::IDisposable> {
public:
    AtlasInitializer(app::AssetsLoadingDone& assetsLoadingDone, UIAtlases& atlases);
    void Dispose() override;

private:
    void OnLoaded();
    app::AssetsLoadingDone& _assetsLoadingDone;
    UIAtlases& _atlases;
};

class UIAtlasesInstaller final : public engine::Installer {
public:
    FIELDS_AFTER(engine::Installer, _buildInAtlas)
    void InstallBindings() override;

private:
    std::string _buildInAtlas = "UI";
};

}  // namespace ui
