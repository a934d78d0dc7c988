#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Files;

bool HasDisplay();                          // a window can be seen here
void ShowFailure(const std::string& text);  // in a window of the system, and on the terminal

ENUM(SystemKind, MacEditor, WindowsEditor, LinuxEditor, IPhone, Android)

// What the program asks of the machine that it runs on. Without a display nothing leaves the program; the list tells
// what would have.
class Device : public Trackable {
public:
    Device(Files& files, bool display, const std::string& newId);

    SystemKind Platform() const { return SystemKind::LinuxEditor; }
    const std::string& Name() const { return _name; }
    const std::string& Model() const { return _model; }
    const std::string& Id() const { return _id; }              // outlasts the store's Clear
    const std::string& Language() const { return _language; }  // of the system, in English: "Russian"
    void SetLanguage(std::string language) { _language = std::move(language); }

    std::string Clipboard() const;
    void SetClipboard(const std::string& text);
    void OpenAddress(const std::string& url);
    // A desktop has no list of friends: the picture's file opens in the player's own program, which can pass it on.
    void Share(const std::string& title, const std::string& text, const std::string& picture = "");
    void Vibrate();
    bool IsInstalled(std::string_view /*package*/) const { return false; }
    void CallHost(std::string_view method, const std::vector<std::string>& arguments = {});  // of the system's own side
    void ReportCrash(const std::string& message, const std::string& stack);

    struct Request {
        std::string What, Text;  // "OpenAddress", "https://..."
    };
    const std::vector<Request>& Requests() const { return _requests; }

private:
    void Note(std::string what, std::string text);
    void Open(const std::string& what);
    bool _display;
    std::string _name, _model, _id, _language, _clipboard;
    std::vector<Request> _requests;
};

}  // namespace engine
