/*
 * Declares three installers, each of which binds its own group of services in InstallBindings,
 * whose bodies are kept elsewhere.
 */
#pragma once
#include "engine/scene/Installer.h"

namespace ads {

class AnalyticsInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};
class ConsentInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};
class AdvertiseServicesInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};

}  // namespace ads
