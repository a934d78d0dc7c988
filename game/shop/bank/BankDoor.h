#pragma once
#include "engine/container/Container.h"
#include "game/money/coins/CoinsType.h"

#include <string>

namespace ui {
class WindowsController;
}

namespace shop {

// The tab that sells a currency.
std::string TabOf(money::CoinsType type);

// The way into the shop. Until the story opens it, a player is only told what he lacks, above the window he is in.
class BankDoor final : public engine::Implements<> {
public:
    explicit BankDoor(ui::WindowsController& windows) : _windows(windows) {}
    void Open(const std::string& tab);

private:
    ui::WindowsController& _windows;
};

}  // namespace shop
