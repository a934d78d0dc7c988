#pragma once
// Buttons that tell what a click costs.

#include "game/ui/widgets/SwitchButtons.h"

namespace money {
enum class CoinsType;
}

namespace ui {

class ButtonWithCost final : public UISimpleButton {
public:
    MEMBER_ENUM(CostType, Free = -1, Video = 0, Dublon = 1)
    FIELDS_AFTER(UISimpleButton, _freeView, _videoView, _dublonView, _cost)
    void SetType(CostType type, int cost);
    void SetType(int cost);  // -1 is free, 0 a video, more are dublons
    CostType GetType() const { return _type; }

private:
    engine::Ref<engine::SceneObject> _freeView, _videoView, _dublonView;
    engine::Ref<engine::Text> _cost;
    CostType _type = CostType::Free;
};

class UISimpleTogglableCurrencyButton final : public UISimpleTogglableButton {
public:
    FIELDS_AFTER(UISimpleTogglableButton, _currency, _altText, _shortenValueToK)
    void Toggle(bool on) override;
    void SetCurrency(money::CoinsType currency);
    void SetCost(int cost);                // 0 shows the other text
    static std::string GetCost(int cost);  // "2K" for 2500

private:
    engine::Ref<engine::Image> _currency;
    engine::Ref<engine::Text> _altText;
    bool _shortenValueToK = false;
};

// Shows the currency on any button beside it.
class UiButtonCurrencySwitcher final : public engine::Component {
public:
    FIELDS(_currency, _background)
    void Set(money::CoinsType currency);

private:
    engine::Ref<engine::Image> _currency, _background;
    std::shared_ptr<engine::Sprite> _regularBackground;  // as in the template
};

class UIBlinkButton : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton)
    void Blink();
    void Off();
};

class UIVideoButton final : public UIBlinkButton {
public:
    MEMBER_ENUM(ButtonType, None, Video, Dublons, NoInternet)
    FIELDS_AFTER(UIBlinkButton, _videoButton, _dublonsButton, _noInternetButton, _costText)
    void Initialize(ButtonType type);
    void SetCost(int cost);

private:
    engine::Ref<engine::SceneObject> _videoButton, _dublonsButton, _noInternetButton;
    engine::Ref<engine::Text> _costText;
};

class UIButtonTextIconCount final : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton, _text, _count, _icon)
    void SetData(const std::string& text, std::shared_ptr<engine::Sprite> icon, int count);
    void SetData(std::shared_ptr<engine::Sprite> icon, int count);

private:
    engine::Ref<engine::Text> _text, _count;
    engine::Ref<engine::Image> _icon;
};

class TimeOfferButton final : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton, _icon, _timer)
    void SetIcon(const std::string& name);
    void SetTime(std::int64_t ticks);

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _timer;
};

class UIDublonView final : public engine::Component {
public:
    FIELDS(_shop, _dublonCount)
    void Listen(engine::Callback<> onShop);
    void Unlisten();
    void Show();
    void Hide();
    void SetDublon(int count);

private:
    engine::Ref<UISimpleButton> _shop;
    engine::Ref<engine::Text> _dublonCount;
};

}  // namespace ui
