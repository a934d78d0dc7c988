#pragma once
#include "engine/container/Container.h"
#include "engine/time/Routine.h"
#include "game/app/assets/bundles/BundleSteps.h"

#include <optional>
#include <stdexcept>

namespace app {

class BundlesManager;

// Reads the manifest, which tells for each bundle what others it needs. It lies in a bundle of its own.
class ManifestFromFileGetter final : public engine::Implements<IManifestGetter> {
public:
    const AssetBundleManifest* Manifest() const override { return _manifest ? &*_manifest : nullptr; }
    const engine::Value<ManifestGetState>& OnStateChanged() const override { return _state; }
    void StartGetManifest(const std::string& path) override;

private:
    engine::Value<ManifestGetState> _state;
    std::optional<AssetBundleManifest> _manifest;
};

struct CircularException : std::runtime_error {
    using runtime_error::runtime_error;
};

// Puts each bundle behind those that it needs, and keeps the order otherwise. Throws for a circle, and for a bundle
// that needs one that isn't there.
class ManifestSorter final : public engine::Implements<IManifestSorter> {
public:
    std::vector<std::string> SortRecursively(const AssetBundleManifest& manifest, const std::vector<std::string>& names,
                                             const Conversion& conversion) override;
};

// Loads bundles in the given order, one a frame.
class BundlesLoader final : public engine::Implements<IBundlesLoader> {
public:
    BundlesLoader(engine::Routines& routines, BundlesManager& bundles) : _routines(routines), _bundles(bundles) {}

    const engine::Value<BundleLoadState>& OnLoadStateChanged() const override { return _state; }
    int TotalToLoad() const override { return _totalToLoad; }
    int CurrentLoaded() const override { return _currentLoaded; }
    void Load(std::vector<std::string> paths) override;
    void Load(const std::string& path) override { Load(std::vector{path}); }

private:
    engine::Routine LoadAll(std::vector<std::string> paths);
    engine::Routines& _routines;
    BundlesManager& _bundles;
    engine::Value<BundleLoadState> _state;
    int _totalToLoad = 0, _currentLoaded = 0;
};

class BundlesSortedLoader final
    : public engine::Implements<IBundlesSortedLoader, engine::ITickable, engine::IDisposable> {
public:
    BundlesSortedLoader(IManifestGetter& manifestGetter, IBundlesLoader& assetLoader, IManifestSorter& manifestSorter);

    const engine::Signal<bool>& OnLoadDone() const override { return _onLoadDone; }
    void StartLoadWithSort(std::vector<std::string> paths, const std::string& manifest, ProgressInfo& info) override;
    void Tick() override;
    void Dispose() override { _disposable.Clear(); }

private:
    void OnManifestState(ManifestGetState state);
    void OnLoadState(BundleLoadState state);
    void LoadSorted();
    void End(bool success);

    engine::Signal<bool> _onLoadDone;
    engine::Bag _disposable;
    IManifestGetter& _manifestGetter;
    IBundlesLoader& _assetLoader;
    IManifestSorter& _manifestSorter;
    std::vector<std::string> _bundles;
    ProgressInfo* _info = nullptr;  // none unless it loads for this service: others use the bundle loader, too
};

}  // namespace app
