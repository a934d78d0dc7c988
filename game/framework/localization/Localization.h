#pragma once
// Every text that players read has an id, a domain and a key with a dot between them: "Buttons.Take". The texts lie in
// content/texts, a folder for each table and a file for each domain:
//
//     content/texts/LocalizationGame/Buttons.json      { "Take": { "English": "Take", "Russian": "Взять" } }
//
// Where every thing is a domain of its own, a file whose name begins with _ holds whole ids:
//
//     content/texts/LocalizationGame/_Items.json       { "Rope.Name": { "English": "Rope", "Russian": "Верёвка" } }

#include "engine/container/Container.h"
#include "engine/core/OrderedMap.h"
#include "engine/core/Text.h"
#include "game/framework/localization/Language.h"

#include <memory>
#include <optional>
#include <string>

namespace engine {
class Device;
}

namespace framework {

template <class Key, class Value>
using SerializableDictionary = engine::OrderedMap<Key, Value>;

struct Localization {
    SerializableDictionary<Language, std::optional<std::string>> LanguageToText;
    void DescribeValue(engine::Fields& fields) { fields.Value(LanguageToText); }

    bool Exists(Language language) const { return LanguageToText.contains(language); }
    std::optional<std::string> Get(Language language) const;  // empty without this language; none when stored as none
    void Set(Language language, std::optional<std::string> text);
};

class PlainLocalizationData final : public engine::Trackable {
public:
    const std::vector<Language>& Languages() const { return _languages; }  // as the player goes through them
    const SerializableDictionary<std::string, Localization>& KeyToLocalization() const { return _keyToLocalization; }
    const Localization* Get(const std::string& key) const;
    void Add(const std::string& key, Localization localization);
    void SetLanguages(std::vector<Language> languages) { _languages = std::move(languages); }

private:
    std::vector<Language> _languages;
    SerializableDictionary<std::string, Localization> _keyToLocalization;
};

struct OnLanguageChanged : engine::Signal<> {};

struct ILocalizationLanguage {
    virtual ~ILocalizationLanguage() = default;
    virtual const std::vector<Language>& AvailableLanguages() const = 0;
    virtual Language CurrentLanguage() const = 0;
    virtual void SetCurrentLanguage(Language language) = 0;  // tells everybody, also when it is the same
    virtual void NextLanguage() = 0;
    virtual void PreviousLanguage() = 0;
};

struct ILocalizationInternal {
    virtual ~ILocalizationInternal() = default;
    virtual std::string GetById(const std::string& id) const = 0;
    virtual std::string Get(const std::string& domain, const std::string& key) const = 0;
    virtual std::string Get(const std::string& domain, const std::string& key, Language language) const = 0;
    virtual std::string Id(const std::string& domain, const std::string& key) const = 0;
    virtual framework::OnLanguageChanged& OnLanguageChanged() const = 0;
};

struct ILocalization {
    virtual ~ILocalization() = default;
    virtual std::string Get(const std::string& domainKey) const = 0;
    virtual void Listen(engine::Callback<> action) = 0;  // to a change of language
    virtual void Unlisten(const engine::Callback<>& action) = 0;
};

// Starts with the device's language, or with the best that the table has for it.
class LanguageDetector final : public engine::Implements<ILocalizationLanguage> {
public:
    LanguageDetector(PlainLocalizationData& data, LanguageGroups& groups,
                     framework::OnLanguageChanged& onLanguageChanged, engine::Device& device);
    const std::vector<Language>& AvailableLanguages() const override { return _data.Languages(); }
    Language CurrentLanguage() const override { return _currentLanguage; }
    void SetCurrentLanguage(Language language) override;
    void NextLanguage() override { Step(1); }
    void PreviousLanguage() override { Step(-1); }

private:
    void Step(int by);
    PlainLocalizationData& _data;
    framework::OnLanguageChanged& _onLanguageChanged;
    Language _currentLanguage = Language::English;
};

// An id that no table knows reads "Exception", one stored without a text "No Translations".
class PlainLocalizationProvider final : public engine::Implements<ILocalizationInternal> {
public:
    PlainLocalizationProvider(PlainLocalizationData& data, ILocalizationLanguage& language,
                              framework::OnLanguageChanged& onLanguageChanged)
        : _data(data), _language(language), _onLanguageChanged(onLanguageChanged) {}
    std::string GetById(const std::string& id) const override;
    std::string Get(const std::string& domain, const std::string& key) const override {
        return GetById(Id(domain, key));
    }
    std::string Get(const std::string& domain, const std::string& key, Language language) const override;
    std::string Id(const std::string& domain, const std::string& key) const override { return domain + "." + key; }
    framework::OnLanguageChanged& OnLanguageChanged() const override { return _onLanguageChanged; }

private:
    std::string Find(const std::string& id, Language language) const;
    PlainLocalizationData& _data;
    ILocalizationLanguage& _language;
    framework::OnLanguageChanged& _onLanguageChanged;
};

// What the game asks for texts.
class LocalizationManager final : public engine::Implements<ILocalization> {
public:
    static constexpr const char* EXEPTION = "Exception";
    static constexpr const char* NO_TRANSLATE = "No Translations";

    explicit LocalizationManager(ILocalizationInternal& localizationInternal)
        : _localizationInternal(localizationInternal) {}
    std::string Get(const std::string& domainKey) const override { return _localizationInternal.GetById(domainKey); }
    std::string Get(const std::string& domain, const std::string& key) const {
        return _localizationInternal.Get(domain, key);
    }
    std::string Get(const std::string& domain, const std::string& key, Language language) const {
        return _localizationInternal.Get(domain, key, language);
    }
    template <class... A>
    std::string GetText(const std::string& domainKey, const A&... arguments) const {  // "{0} of {1}"
        if constexpr (sizeof...(A) == 0)
            return Get(domainKey);
        else
            return engine::Format(Get(domainKey), arguments...);
    }
    void Listen(engine::Callback<> action) override {
        _localizationInternal.OnLanguageChanged().Listen(std::move(action));
    }
    void Unlisten(const engine::Callback<>& action) override {
        _localizationInternal.OnLanguageChanged().Unlisten(action);
    }

private:
    ILocalizationInternal& _localizationInternal;
};

}  // namespace framework
