#pragma once
#include "game/offers/coins/IDelayCounter.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace engine {
class Text;
}

namespace offers {

enum class CoinsType;
struct CoinsRefresh;
struct ICoins;
namespace dublon {
struct DublonsRefresh;
}

// How much the player has of a currency. It opens nothing yet.
class DelayCounterButton final : public ui::UISimpleButton {
public:
    void Inject(ICoins* coins, CoinsRefresh* coinsRefresh, dublon::DublonsRefresh* dublonsRefresh);
    FIELDS_AFTER(ui::UISimpleButton, _type, _text)

private:
    void OnEnable() override;
    void Show();
    void OnCoins(CoinsType, int, int) { Show(); }
    void OnDublons(int, int) { Show(); }
    TypeDelayCounter _type = TypeDelayCounter::HardCurrency;
    engine::Ref<engine::Text> _text;
    ICoins* _coins = nullptr;
};

}  // namespace offers
