#include "game/app/assets/bundles/BundlesLoading.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/storage/AssetBundle.h"
#include "game/app/assets/ProgressInfo.h"
#include "game/app/assets/bundles/BundlesManager.h"

#include <algorithm>

namespace app {

// --- The manifest ---

void ManifestFromFileGetter::StartGetManifest(const std::string& path) {
    _state = ManifestGetState::InProgress;
    if (!_manifest)
        if (const auto bundle = engine::AssetBundle::Load(path))
            if (const std::string* text = bundle->Read("tables/AssetBundleManifest.json"))
                if (!engine::FromJson(*text, _manifest.emplace())) _manifest.reset();
    _state = _manifest ? ManifestGetState::Done : ManifestGetState::Error;
}

std::vector<std::string> ManifestSorter::SortRecursively(const AssetBundleManifest& manifest,
                                                         const std::vector<std::string>& names,
                                                         const Conversion& conversion) {
    std::vector<std::string> sorted;
    std::size_t nesting = 0;
    auto visit = [&](auto& self, const std::string& name) -> void {
        if (std::find(sorted.begin(), sorted.end(), name) != sorted.end()) return;
        if (++nesting > names.size())
            throw CircularException(
                "[ManifestSorter] Circular dependency! Open android.manifest in folder AssetBundles/Android and check "
                "circular dependencies");
        for (const std::string& needed : manifest.GetAllDependencies(conversion(name))) {
            const auto found = std::find_if(names.begin(), names.end(),
                                            [&](const std::string& each) { return conversion(each) == needed; });
            if (found == names.end()) throw std::runtime_error("[ManifestSorter] " + name + " needs " + needed);
            self(self, *found);
        }
        sorted.push_back(name);
    };
    for (const std::string& name : names) nesting = 0, visit(visit, name);
    return sorted;
}

// --- The bundles ---

void BundlesLoader::Load(std::vector<std::string> paths) { _routines.Start(this, LoadAll(std::move(paths))); }

engine::Routine BundlesLoader::LoadAll(std::vector<std::string> paths) {
    _totalToLoad = static_cast<int>(paths.size());
    _currentLoaded = 0;
    _state = BundleLoadState::InProgress;
    engine::Log("[BundlesLoader] Load start all");
    for (const std::string& path : paths) {
        engine::Log("[BundlesLoader] Load start bundle [" + path + "]");
        if (_bundles.Holds(BundlesManager::NameOf(path))) {
            engine::Log("[BundlesLoader] Already extracted bundle [" + path + "]");
        } else {
            _bundles.Load(path);
            engine::Log("[BundlesLoader] Load done bundle [" + path + "]");
            co_await engine::NextFrame();
        }
        ++_currentLoaded;
    }
    engine::Log("[BundlesLoader] Load done all");
    _state = BundleLoadState::Done;
}

BundlesSortedLoader::BundlesSortedLoader(IManifestGetter& manifestGetter, IBundlesLoader& assetLoader,
                                         IManifestSorter& manifestSorter)
    : _manifestGetter(manifestGetter), _assetLoader(assetLoader), _manifestSorter(manifestSorter) {
    _disposable += manifestGetter.OnStateChanged().OnChange(this, &BundlesSortedLoader::OnManifestState);
    _disposable += assetLoader.OnLoadStateChanged().OnChange(this, &BundlesSortedLoader::OnLoadState);
}

void BundlesSortedLoader::StartLoadWithSort(std::vector<std::string> paths, const std::string& manifest,
                                            ProgressInfo& info) {
    engine::Log("[BundlesSortedLoader] Start sorted load");
    _info = &info;
    _bundles = std::move(paths);
    _manifestGetter.StartGetManifest(manifest);
}

void BundlesSortedLoader::OnManifestState(ManifestGetState state) {
    if (state == ManifestGetState::Done) LoadSorted();
    if (state == ManifestGetState::Error || state == ManifestGetState::Cancel) End(false);
}

void BundlesSortedLoader::LoadSorted() {
    try {
        _bundles = _manifestSorter.SortRecursively(*_manifestGetter.Manifest(), _bundles, BundlesManager::NameOf);
    } catch (const std::exception& error) {  // whoever waits must hear of it
        engine::LogError(error.what());
        return End(false);
    }
    _info->SetState(ProgressState::Loading);
    _assetLoader.Load(_bundles);
}

void BundlesSortedLoader::OnLoadState(BundleLoadState state) {
    if (state != BundleLoadState::InProgress && _info) End(state == BundleLoadState::Done);
}

void BundlesSortedLoader::End(bool success) {
    _info = nullptr;
    _onLoadDone.Fire(success);
}

void BundlesSortedLoader::Tick() {
    if (!_info) return;
    _info->Total = _assetLoader.TotalToLoad();
    _info->SetCurrent(_assetLoader.CurrentLoaded());
}

}  // namespace app

SERVICE(app::ManifestFromFileGetter)
SERVICE(app::ManifestSorter)
SERVICE(app::BundlesLoader)
SERVICE(app::BundlesSortedLoader)
