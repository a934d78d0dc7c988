/*
 * Connects the program to a Linux desktop through SDL and keeps a list of what was asked of it.
 * The constructor settles the name, the language and the lasting id. Later requests go through
 * Note, which logs and stores them, and those that open something go on to Open. _display decides
 * whether a call reaches the system: without it the clipboard lives in a member and Open does
 * nothing.
 */
#include "engine/device/Device.h"

#include "engine/core/Log.h"
#include "engine/device/App.h"
#include "engine/storage/Files.h"

#include <SDL.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <string_view>

namespace engine {
namespace {

// Turns the first locale that SDL reports into an English name. No locale, or a code outside the
// table, gives "English". "pt" with "BR" becomes "Portuguese", "zh" with "TW"
// "ChineseTraditional", and "zh" without a country "ChineseSimplified".
std::string SystemLanguage() {
    static constexpr std::pair<std::string_view, const char*> names[] = {
        {"be", "Belarusian"},    {"bg", "Bulgarian"},  {"ca", "Catalan"},       {"cs", "Czech"},    {"da", "Danish"},
        {"de", "German"},        {"el", "Greek"},      {"es", "Spanish"},       {"et", "Estonian"}, {"fi", "Finnish"},
        {"fr", "French"},        {"hi", "Hindi"},      {"hr", "SerboCroatian"}, {"it", "Italian"},  {"ja", "Japanese"},
        {"ko", "Korean"},        {"lv", "Latvian"},    {"nb", "Norwegian"},     {"nl", "Dutch"},    {"no", "Norwegian"},
        {"pl", "Polish"},        {"pt", "Portuguese"}, {"ru", "Russian"},       {"sk", "Slovak"},   {"sl", "Slovenian"},
        {"sr", "SerboCroatian"}, {"sv", "Swedish"},    {"th", "Thai"},          {"tr", "Turkish"},  {"uk", "Ukrainian"},
        {"vi", "Vietnamese"}};
    std::string language = "English";
    SDL_Locale* preferred = SDL_GetPreferredLocales();
    if (preferred && preferred->language) {
        const std::string_view code = preferred->language, country = preferred->country ? preferred->country : "";
        for (const auto& [known, name] : names)
            if (code == known) language = name;
        if (code == "zh") language = country == "TW" || country == "HK" ? "ChineseTraditional" : "ChineseSimplified";
    }
    // The string views above point into this block, so it is freed only after the last comparison.
    // Null is allowed here.
    SDL_free(preferred);
    return language;
}

// An empty variable counts as unset: DISPLAY="" means no display.
bool Set(const char* variable) {
    const char* value = std::getenv(variable);
    return value && *value;
}

}  // namespace

bool HasDisplay() { return Set("DISPLAY") || Set("WAYLAND_DISPLAY"); }

void ShowFailure(const std::string& text) {
    std::fprintf(stderr, "%s\n", text.c_str());
    if (HasDisplay()) SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, App().Product.c_str(), text.c_str(), nullptr);
}

Device::Device(Files& files, bool display, const std::string& newId)
    : _display(display), _name("Linux"), _model("PC"), _language(display ? SystemLanguage() : "English") {
    // One byte is held back from gethostname, so a host name that is cut short still ends in a
    // zero.
    char host[256] = "";
    if (display && gethostname(host, sizeof host - 1) == 0) _name = host;
    const std::string file = Files::Join(files.Saves(), "device.id");
    // A missing file and an empty one look alike from here on: both take newId and write it, so
    // that the next start reads the same id.
    _id = files.Read(file).value_or("");
    if (_id.empty()) files.Write(file, _id = newId);
}

void Device::Note(std::string what, std::string text) {
    // Logged first, because the next line moves both strings away.
    Log("[Device] " + what + " " + text);
    _requests.push_back({std::move(what), std::move(text)});
}

std::string Device::Clipboard() const {
    if (!_display) return _clipboard;
    char* text = SDL_GetClipboardText();
    std::string copy = text ? text : "";
    SDL_free(text);
    return copy;
}
void Device::SetClipboard(const std::string& text) {
    _clipboard = text;
    if (_display) SDL_SetClipboardText(text.c_str());
}

void Device::OpenAddress(const std::string& url) {
    Note("OpenAddress", url);
    const bool web = url.starts_with("https://") || url.starts_with("http://") || url.starts_with("mailto:");
    if (web) Open(url);
}
void Device::Share(const std::string& title, const std::string& text, const std::string& picture) {
    Note("Share", title + "\n" + text + "\n" + picture);
    if (!picture.empty()) Open(picture);
}
void Device::Open(const std::string& what) {
    if (_display && SDL_OpenURL(what.c_str()) != 0) LogError("[Device] " + std::string(SDL_GetError()));
}
void Device::Vibrate() { Note("Vibrate", ""); }
void Device::CallHost(std::string_view method, const std::vector<std::string>& arguments) {
    // Name and arguments become one text with a line for each: "a" with "b" and "c" makes three
    // lines.
    std::string call(method);
    for (const std::string& argument : arguments) call += "\n" + argument;
    Note("CallHost", std::move(call));
}
void Device::ReportCrash(const std::string& message, const std::string& stack) {
    Note("ReportCrash", message + "\n" + stack);
}

}  // namespace engine
