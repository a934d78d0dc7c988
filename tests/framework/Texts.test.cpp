#include "engine/core/DecimalComma.h"
#include "engine/device/Device.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/scene/Resources.h"
#include "engine/storage/Files.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/framework/utilities/D.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <regex>
#include <set>

using namespace framework;

namespace {

struct Texts : testing::Test {
    Texts() {
        data.SetLanguages({Language::English, Language::Russian, Language::French});
        Localization left;
        left.Set(Language::English, "{0} left");
        left.Set(Language::Russian, "осталось {0}");
        left.Set(Language::German, std::nullopt);
        data.Add("Water.Left", left);
        device.SetLanguage("Ukrainian");
    }
    ~Texts() override { engine::SetDecimalComma(false); }
    engine::TestFolder folder;
    engine::Files files{folder.Parts()};
    engine::Device device{files, false, "device"};
    PlainLocalizationData data;
    LanguageGroups groups;
    OnLanguageChanged changed;
};

}  // namespace

TEST_F(Texts, AreFoundInThePlayersLanguage) {
    LanguageDetector language(data, groups, changed, device);
    PlainLocalizationProvider provider(data, language, changed);
    LocalizationManager texts(provider);
    EXPECT_EQ("осталось 3", texts.GetText("Water.Left", 3));
    EXPECT_EQ("Exception", texts.Get("Water.Right"));
    EXPECT_EQ("No Translations", texts.Get("Water", "Left", Language::German));
    EXPECT_EQ("", texts.Get("Water", "Left", Language::French));

    std::vector<Language> gone;
    auto note = [&] { gone.push_back(language.CurrentLanguage()); };
    language.NextLanguage(), note();
    language.NextLanguage(), note();
    language.PreviousLanguage(), note();
    language.SetCurrentLanguage(Language::Thai);  // not on offer
    language.PreviousLanguage(), note();
    EXPECT_EQ((std::vector{Language::French, Language::English, Language::French, Language::Russian}), gone);
    data.SetLanguages({});
    language.NextLanguage();
    EXPECT_EQ(Language::Russian, language.CurrentLanguage());
}

TEST_F(Texts, ALabelFollowsTheLanguageUntilItsSceneEnds) {
    LanguageDetector language(data, groups, changed, device);
    PlainLocalizationProvider provider(data, language, changed);
    framework::UnloadLevel unload;
    engine::TestWorld world;
    auto& canvas = world->Make("Canvas");
    canvas.Add<engine::Canvas>();
    auto& object = canvas.AddChild("Label");
    auto& text = object.Add<engine::Text>();
    auto& label = object.Add<TextLocalization>();
    object.Add<UiTextLocalization>();
    label.Dispose();  // nobody has constructed it yet
    label.Construct(provider, unload);
    label.Set("Water", "Left");
    label.SetParams({"7"});
    EXPECT_EQ("осталось 7", text.GetText());
    language.SetCurrentLanguage(Language::English);
    EXPECT_EQ("7 left", text.GetText());
    EXPECT_EQ("{0} left", label.Get());
    language.SetCurrentLanguage(Language::French);
    EXPECT_EQ("7 left", text.GetText()) << "no text leaves the last one";
    unload.Fire();
    language.SetCurrentLanguage(Language::Russian);
    EXPECT_EQ("7 left", text.GetText());
}

TEST(Content, AFileOfTextsIsADomainOrHoldsWholeIds) {
    const engine::TestFolder folder;
    folder.Write("texts/Languages.json", R"(["English"])");
    folder.Write("texts/Game/Buttons.json", R"({ "Take": { "English": "Take" } })");
    folder.Write("texts/Game/_Items.json", R"({ "Rope.Name": { "English": "Rope" } })");
    engine::TestWorld world;
    auto& resources = world->Get<engine::Resources>();
    resources.SetFolder(folder);
    const auto texts = resources.Get<PlainLocalizationData>("Game");
    ASSERT_TRUE(texts->Get("Buttons.Take") && texts->Get("Rope.Name"));
    EXPECT_EQ("Rope", texts->Get("Rope.Name")->Get(Language::English));
}

TEST(Content, EveryTextIsThereInEveryLanguage) {
    engine::TestWorld world;
    auto& resources = world->Get<engine::Resources>();
    resources.SetFolder(engine::ContentOfProgram());
    std::set<std::string> known, domains;
    for (const char* table : {"LocalizationSplash", "LocalizationGame"}) {
        const auto texts = resources.Get<PlainLocalizationData>(table);
        ASSERT_EQ(2u, texts->Languages().size());
        std::size_t written = 0;
        const std::string folder = std::string("texts/") + table + "/";
        for (const std::string& file : resources.List(folder)) {
            engine::OrderedMap<std::string, Localization> own;
            resources.ReadRecord(folder + file.substr(0, file.rfind('.')), own);
            written += own.size();
        }
        EXPECT_EQ(written, texts->KeyToLocalization().size()) << table << ": the same id stands in two files";
        for (auto& [id, text] : texts->KeyToLocalization()) {
            known.insert(id);
            domains.insert(id.substr(0, id.find('.')));
            const auto places = D::LogPrettifier::BracketCount(text.Get(Language::English).value_or(""));
            for (Language language : texts->Languages()) {
                const std::string words = text.Get(language).value_or("");
                EXPECT_TRUE(!words.empty() || id == "Social.Networks") << id;  // which names no page yet
                EXPECT_EQ(places, D::LogPrettifier::BracketCount(words)) << id;
            }
        }
    }
    // And whatever a window names; the rounds of enemies are no texts.
    const std::regex named(R"re("((\w+)\.[\w.]+)")re"), comment(R"re(\n\s*//[^\n]*|"Round": "[^"]*")re");
    const engine::Files files({engine::ContentOfProgram()});
    for (const char* folder : {"/templates", "/scenes"})
        for (const std::string& file : files.ListBelow(files.Content() + folder)) {
            const std::string text =
                std::regex_replace("\n" + *files.Read(files.Content() + folder + "/" + file), comment, "");
            for (std::sregex_iterator at(text.begin(), text.end(), named), end; at != end; ++at)
                EXPECT_TRUE(!domains.contains((*at)[2]) || known.contains((*at)[1])) << file << ": " << (*at)[1];
        }
}
