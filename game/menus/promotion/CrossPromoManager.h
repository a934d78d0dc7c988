#pragma once
#include "engine/scene/Component.h"
#include "game/menus/promotion/PromotionManifest.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Device;
class Files;
class KeyValueStore;
class Web;
struct Sprite;
struct WebAnswer;
}  // namespace engine
namespace framework {
struct ILocalizationLanguage;
}

namespace menus {

// Knows our other games and their pictures, which stay on the disk until the manifest changes. The first such component
// lives as long as the program. No scene carries one yet.
class CrossPromoManager final : public engine::Component {
public:
    static constexpr int MAX_APPS = 10;
    void Inject(engine::Web& web, engine::Files& files, engine::KeyValueStore& store, engine::Device& device,
                framework::ILocalizationLanguage& language);
    void Describe(engine::Fields&) {}
    static CrossPromoManager* Instance();  // none as long as no scene has brought one

    bool IsLoaded() const { return _isLoaded; }  // nothing may be asked before
    int GetCount() const;                        // of games
    int GetFrequency() const { return _manifest.Frequency; }
    std::shared_ptr<engine::Sprite> GetPicture(int app) const;
    std::string GetTitle(int app) const;
    void OpenAppLink(int app);
    bool IsFreeImpressions(int app);  // whether the popup may show this game once more; if so, that counts as shown

private:
    struct Picture {
        framework::Language Language;
        std::shared_ptr<engine::Sprite> Sprite;
    };
    void Awake() override;
    void Start() override;
    void OnLoadedJson(const engine::WebAnswer& answer);
    bool LoadFromDisk();
    void DownloadPictures();
    bool Add(int app, const AppItem& item, const std::string& bytes);
    std::string FileOf(const AppItem& item) const;

    engine::Web* _web = nullptr;
    engine::Files* _files = nullptr;
    engine::KeyValueStore* _store = nullptr;
    engine::Device* _device = nullptr;
    framework::ILocalizationLanguage* _language = nullptr;
    PromotionManifest _manifest;
    std::vector<std::vector<Picture>> _pictures;  // of each game
    int _missing = 0;                             // pictures that haven't come yet
    bool _isLoaded = false;
};

}  // namespace menus
