#pragma once
#include "engine/scene/Installer.h"

#include <string>

namespace framework {

// The texts of a scene, from a table in content/texts.
class BaseLocalizationInstaller : public engine::Installer {
public:
    void InstallBindings() override;

protected:
    explicit BaseLocalizationInstaller(std::string table) : _localizationAsset(std::move(table)) {}
    std::string _localizationAsset;
};

class GameLocalizationInstaller final : public BaseLocalizationInstaller {
public:
    GameLocalizationInstaller() : BaseLocalizationInstaller("LocalizationGame") {}
    FIELDS_AFTER(BaseLocalizationInstaller, _localizationAsset)
};

class SplashLocalizationInstaller final : public BaseLocalizationInstaller {
public:
    SplashLocalizationInstaller() : BaseLocalizationInstaller("LocalizationSplash") {}
};

}  // namespace framework
