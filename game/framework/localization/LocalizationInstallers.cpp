#include "game/framework/localization/LocalizationInstallers.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "game/framework/localization/Localization.h"

namespace framework {
namespace {

// A table is a folder, a domain a file in it; but one whose name begins with _ holds whole ids.
std::shared_ptr<PlainLocalizationData> LoadTexts(engine::Resources& resources, const std::string& name) {
    auto data = std::make_shared<PlainLocalizationData>();
    std::vector<Language> languages;
    resources.ReadRecord("texts/Languages", languages);
    data->SetLanguages(std::move(languages));
    for (const std::string& file : resources.List("texts/" + name)) {
        const std::string domain = file.substr(0, file.rfind('.'));
        engine::OrderedMap<std::string, Localization> texts;
        resources.ReadRecord("texts/" + name + "/" + domain, texts);
        const std::string start = domain.starts_with('_') ? "" : domain + ".";
        for (auto& [key, text] : texts) data->Add(start + key, std::move(text));
    }
    return data;
}

}  // namespace

void BaseLocalizationInstaller::InstallBindings() {
    auto& resources = GetWorld().Get<engine::Resources>();
    Declare<OnLanguageChanged>();
    GetContainer().Bind(resources.Get<PlainLocalizationData>(_localizationAsset));
    auto groups = std::make_shared<LanguageGroups>();
    resources.ReadRecord("tables/LanguageGroups", *groups);
    GetContainer().Bind(groups);
    Bind<PlainLocalizationProvider>();
    Bind<LanguageDetector>();
    Bind<LocalizationManager>();
}

}  // namespace framework

RESOURCE(framework::PlainLocalizationData, framework::LoadTexts)
INSTALLER(framework::GameLocalizationInstaller)
INSTALLER(framework::SplashLocalizationInstaller)
