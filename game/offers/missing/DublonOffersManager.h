#pragma once
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace offers {

namespace dublon {
struct ShowOffer;
}

// Tells a player that his dublons don't suffice, above any window. Offers will come in place of the words.
class DublonOffersManager final : public engine::Implements<engine::IInitializable> {
public:
    DublonOffersManager(dublon::ShowOffer& showOffer, ui::WindowsController& windows);
    void Initialize() override;

private:
    dublon::ShowOffer& _showOffer;
    ui::OpenSignal<std::string> _popup;
};

}  // namespace offers
