#include "game/framework/localization/Localization.h"

#include "engine/container/Service.h"
#include "engine/core/DecimalComma.h"
#include "engine/device/Device.h"
#include "game/framework/utilities/D.h"

#include <algorithm>

namespace framework {

std::optional<std::string> Localization::Get(Language language) const {
    const auto found = LanguageToText.find(language);
    return found == LanguageToText.end() ? "" : found->second;
}

void Localization::Set(Language language, std::optional<std::string> text) {
    LanguageToText.insert_or_assign(language, std::move(text));
}

const Localization* PlainLocalizationData::Get(const std::string& key) const {
    const auto found = _keyToLocalization.find(key);
    return found == _keyToLocalization.end() ? nullptr : &found->second;
}

void PlainLocalizationData::Add(const std::string& key, Localization localization) {
    _keyToLocalization.insert_or_assign(key, std::move(localization));
}

LanguageDetector::LanguageDetector(PlainLocalizationData& data, LanguageGroups& groups,
                                   framework::OnLanguageChanged& onLanguageChanged, engine::Device& device)
    : _data(data), _onLanguageChanged(onLanguageChanged) {
    SetCurrentLanguage(groups.FindSubstitution(LanguageOfDevice(device.Language()), AvailableLanguages()));
    engine::Log("Language of the device: " + device.Language() + ", of the game: " + engine::ToText(_currentLanguage));
}

void LanguageDetector::SetCurrentLanguage(Language language) {
    _currentLanguage = language;
    engine::SetDecimalComma(language == Language::Russian);
    _onLanguageChanged.Fire();
}

void LanguageDetector::Step(int by) {
    const std::vector<Language>& all = AvailableLanguages();
    if (all.empty()) return;
    const int count = int(all.size());
    const auto found = std::find(all.begin(), all.end(), _currentLanguage);
    const int now = found == all.end() ? -1 : int(found - all.begin());
    SetCurrentLanguage(all[((now + by) % count + count) % count]);
}

std::string PlainLocalizationProvider::GetById(const std::string& id) const {
    return Find(id, _language.CurrentLanguage());
}

std::string PlainLocalizationProvider::Get(const std::string& domain, const std::string& key, Language language) const {
    return Find(Id(domain, key), language);
}

std::string PlainLocalizationProvider::Find(const std::string& id, Language language) const {
    const Localization* localization = _data.Get(id);
    if (!localization) {
        D::ErrorFormat("[{0}] no text {1}", "PlainLocalizationProvider", id);
        return LocalizationManager::EXEPTION;
    }
    return localization->Get(language).value_or(LocalizationManager::NO_TRANSLATE);
}

}  // namespace framework

SERVICE(framework::LanguageDetector)
SERVICE(framework::PlainLocalizationProvider)
SERVICE(framework::LocalizationManager)
