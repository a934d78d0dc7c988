#pragma once
#include "engine/container/Container.h"

#include <functional>
#include <map>
#include <string>

namespace ui {
class WindowsController;
}

namespace player {

// The ways to the game's main windows, for whoever offers several of them: "Backpack", "Craft", "Shop", "Currency",
// "SoftCurrency", "Mail", "Journal", its tabs "Quest1" to "Quest3" and "Perks", "Skills", "Settings".
class MainWindows final : public engine::Implements<> {
public:
    explicit MainWindows(ui::WindowsController& windows);
    bool Has(const std::string& uid) const { return _ways.contains(uid); }  // else its button stays hidden
    bool Offers(const std::string& uid) const;  // it is there, and he is so far that he may go there
    void Open(const std::string& uid) const;

private:
    struct Way {
        std::function<void()> Open;
        bool (*IsOffered)() = [] { return true; };
    };
    std::map<std::string, Way> _ways;
};

}  // namespace player
