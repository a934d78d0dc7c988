#include "game/menus/promotion/CrossPromoManager.h"

#include "engine/core/Global.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/render/Sprite.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/storage/Files.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/web/Web.h"
#include "game/app/settings/Links.h"
#include "game/framework/localization/Localization.h"

#include <algorithm>

namespace menus {
namespace {

constexpr const char* SavedVersion = "saved.version.crosspomo";
engine::Global<engine::Ref<CrossPromoManager>> instance;

}  // namespace

void CrossPromoManager::Inject(engine::Web& web, engine::Files& files, engine::KeyValueStore& store,
                               engine::Device& device, framework::ILocalizationLanguage& language) {
    _web = &web;
    _files = &files;
    _store = &store;
    _device = &device;
    _language = &language;
}

CrossPromoManager* CrossPromoManager::Instance() { return instance->Get(); }

void CrossPromoManager::Awake() {
    if (Instance()) return Object().Destroy();
    instance = engine::Ref<CrossPromoManager>(this);
    Object().SurviveScenes();
}
void CrossPromoManager::Start() {
    const std::string folder = app::Links::Read(GetWorld().Get<engine::Resources>()).Promotion;
    if (!folder.empty()) _web->Get(folder + "manifest2.json", {this, &CrossPromoManager::OnLoadedJson});
}

// --- What there is ---

void CrossPromoManager::OnLoadedJson(const engine::WebAnswer& answer) {
    if (!answer.Ok() || !_manifest.Parse(answer.Body)) return;
    if (_store->Get(SavedVersion) == _manifest.Ver) {
        if (LoadFromDisk()) return void(_isLoaded = true);
    } else {
        _store->Set(SavedVersion, _manifest.Ver);
        _store->Save();
    }
    for (CrossPromoItem& app : _manifest.Apps) app.Enabled = !_device->IsInstalled(app.Package);
    std::erase_if(_manifest.Apps, [](const CrossPromoItem& app) { return !app.Enabled; });
    DownloadPictures();
}

bool CrossPromoManager::LoadFromDisk() {
    _pictures.assign(GetCount(), {});
    for (int app = 0; app < GetCount(); ++app)
        for (const AppItem& item : _manifest.Apps[app].AppItems) {
            const auto bytes = _files->Read(FileOf(item));
            if (!bytes || !Add(app, item, *bytes)) return false;
        }
    return true;
}
void CrossPromoManager::DownloadPictures() {
    const std::string folder = app::Links::Read(GetWorld().Get<engine::Resources>()).Promotion;
    _pictures.assign(GetCount(), {});
    _missing = 0;
    for (int app = 0; app < GetCount(); ++app)
        for (const AppItem& item : _manifest.Apps[app].AppItems) {
            ++_missing;
            _web->Get(folder + item.Picture + ".png", {this, [this, app, item](const engine::WebAnswer& answer) {
                                                           if (!answer.Ok() || !Add(app, item, answer.Body)) return;
                                                           _files->Write(FileOf(item), answer.Body);
                                                           _isLoaded = --_missing == 0;
                                                       }});
        }
}
bool CrossPromoManager::Add(int app, const AppItem& item, const std::string& bytes) {
    const auto texture = engine::Texture::FromBytes(bytes);
    if (texture)
        _pictures[app].push_back({LanguageFromName(item.Language), engine::Sprite::Whole(texture, item.Picture)});
    return texture != nullptr;
}
std::string CrossPromoManager::FileOf(const AppItem& item) const {
    return _files->Saves() + "/promotion/" + item.Picture + ".png";
}

// --- What others show ---

int CrossPromoManager::GetCount() const { return std::min(static_cast<int>(_manifest.Apps.size()), MAX_APPS); }
std::shared_ptr<engine::Sprite> CrossPromoManager::GetPicture(int app) const {
    for (const Picture& each : _pictures[app])
        if (each.Language == _language->CurrentLanguage()) return each.Sprite;
    return _pictures[app].front().Sprite;
}
std::string CrossPromoManager::GetTitle(int app) const {
    return _manifest.Apps[app].In(_language->CurrentLanguage()).Title;
}
void CrossPromoManager::OpenAppLink(int app) {
    const CrossPromoItem& item = _manifest.Apps[app];
    const std::string store = app::Links::Read(GetWorld().Get<engine::Resources>()).StorePage;
    if (!item.Link.empty())
        _device->OpenAddress(item.Link);
    else if (!store.empty())
        _device->OpenAddress(engine::Format(store, engine::Web::Escape(item.Package)));
}
bool CrossPromoManager::IsFreeImpressions(int app) {
    const CrossPromoItem& item = _manifest.Apps[app];
    const std::string key = "shows." + _manifest.Ver + "." + item.Package;
    int shows = 0;
    engine::Parse(_store->Get(key), shows);
    if (shows >= item.Impressions) return false;
    _store->Set(key, engine::ToText(shows + 1));
    _store->Save();
    return true;
}

}  // namespace menus

COMPONENT(menus::CrossPromoManager)
