/*
 * Declares the pages as components that hold references to their widgets and a few plain values of
 * their own. The pages don't call one another; each is set up by its own Start. The offers page
 * relies on two small types that mark objects on its shelf: one begins a section, the other is a
 * ware, which the page finds by searching below _wares. FIELDS lists the references, while
 * counters and flags stay outside it and begin with the values given here.
 */
#pragma once
// What the pages of the scene "Kit" let one try.

#include "game/ui/widgets/PriceButtons.h"
#include "game/ui/widgets/Scrolling.h"
#include "game/ui/widgets/SmallViews.h"

namespace engine {
class Slider;
}

namespace framework {
class LocalizationManager;
}

namespace ui {

class ContinuousFillImage;
class ParametrizedHintStatusComponent;
class PulsingIcon;
class SetTextView;
class UIAlphaDecaying;
class UIAnimatorButton;
class UIAudioButton;
class UIControlButtonWithTouchPad;
class UIPressAndHoldButton;
class UIProgressBarHideable;
class UIRadioButtons;

// Every tap counts, and most buttons change their own look.
class KitButtonsPage final : public engine::Component {
public:
    FIELDS(_taps, _pulse, _blocked, _price, _video, _hold, _pay, _check, _switch, _why, _blink, _choice, _count, _sound)
    int Taps() const { return _tapCount; }

private:
    void Start() override;
    void Tap();
    void NextPrice();
    void Check();
    int _tapCount = 0;
    // Start shows _isOn on its switch, and sets the pay button and _why to fit an unchecked box. A
    // change of these defaults has to be matched there.
    bool _isChecked = false, _isOn = true;
    engine::Ref<engine::Text> _taps;
    engine::Ref<PulsingIcon> _pulse;
    engine::Ref<UISimpleButton> _blocked;
    engine::Ref<ButtonWithCost> _price;
    engine::Ref<UIVideoButton> _video;
    engine::Ref<UIPressAndHoldButton> _hold;
    engine::Ref<UISimpleTogglableCurrencyButton> _pay;
    engine::Ref<UICheckButton> _check;
    engine::Ref<UISwitchButton2> _switch;
    engine::Ref<UISwitchButtonWithDisabledHint> _why;
    engine::Ref<UIBlinkButton> _blink;
    engine::Ref<UIRadioButtons> _choice;
    engine::Ref<UIButtonTextIconCount> _count;
    engine::Ref<UIAudioButton> _sound;
};

// A grid of cells and a list of rows.
class KitListsPage final : public engine::Component {
public:
    FIELDS(_cell, _cells, _icons, _scroll, _first, _last)

private:
    void Start() override;
    // _cell is the template, and its copies go below _cells. It needs children named "Icon" and
    // "Text".
    engine::Ref<engine::SceneObject> _cell, _cells;
    // Names of sprites, repeated in turn when there are fewer than cells. With none, the cells
    // stay blank.
    std::vector<std::string> _icons;
    engine::Ref<ScrollToObject> _scroll;
    engine::Ref<UISimpleButton> _first, _last;
};

// On the shelf: what begins a section, and what lies there.
class KitRubric final : public engine::Component, public ISectionStart {};
// A thing on the shelf. It takes one place at most, and its kind decides whether the offer's mark
// is shown.
class KitWare final : public engine::Component, public ISectionCell {
public:
    FIELDS(_offer, _kind)
    int MaxPlaces() const override { return 1; }

private:
    // The first argument is false for None, so a ware without an offer passes through the same
    // call to hide the mark.
    void Start() override { _offer->Show(_kind != SpecialOffer::OfferType::None, _kind); }
    engine::Ref<SpecialOffer> _offer;
    SpecialOffer::OfferType _kind = SpecialOffer::OfferType::None;
};

// A shelf in sections, and what offers tell beside their price.
class KitOffersPage final : public engine::Component {
public:
    // Has to run before Start, which already asks the localization for the note and listens to it.
    void Inject(framework::LocalizationManager* localization) { _localization = localization; }
    FIELDS(_shelf, _rubrics, _wares, _timer, _open, _lamp, _dim, _currency, _action, _icon, _music, _days, _note)

private:
    void Start() override;
    void Update() override;
    void Choose(engine::SceneObject& ware);
    void Open(bool isOpen);
    engine::Ref<ScrollToObject2> _shelf;
    // The position in this list is the number of the section, so the order must match the sections
    // on the shelf.
    std::vector<engine::Ref<UIRightPanelTabButton>> _rubrics;
    // _chosen is not among the FIELDS: it is empty until Choose first runs in Start, and is kept
    // so that the note can be written again for the same ware.
    engine::Ref<engine::SceneObject> _wares, _chosen;
    engine::Ref<TimeOfferButton> _timer;
    engine::Ref<UICheckButton> _open;
    engine::Ref<UISwitchButton> _lamp;
    engine::Ref<UISwitchButton3> _dim;
    engine::Ref<UiButtonCurrencySwitcher> _currency;
    engine::Ref<UIAnimatorButton> _action;
    engine::Ref<engine::Image> _icon;
    engine::Ref<UISimpleInteractableButton> _music;
    engine::Ref<ParametrizedHintStatusComponent> _days;
    engine::Ref<SetTextView> _note;
    framework::LocalizationManager* _localization = nullptr;
    // Start passes on only the open state. The other two reach the widgets with the first tap, so
    // the scene itself has to begin with the axe and with the music button active.
    bool _isOpen = true, _isAxe = true, _isLoud = true;
    int _coins = 0;  // the currency it asks for
};

// Hints that offer something: for nothing, for dublons, for a thing.
class KitHints final : public engine::Component {
public:
    FIELDS(_free, _paid, _item)

private:
    void Start() override;
    engine::Ref<HintStatusComponent> _free, _paid, _item;
};

// What tells of strength, wear and danger over the open world.
class KitHudPage final : public engine::Component {
public:
    FIELDS(_more, _less, _hit, _bars, _slow, _hiding, _damage, _aim, _tools)

private:
    void Start() override;
    void Change(int by);
    // From 0 to 100, which Change enforces. The buttons move it by 10, and the widgets get it as a
    // share, as a whole number or in tens.
    int _amount = 70;
    engine::Ref<UISimpleButton> _more, _less, _hit;
    std::vector<engine::Ref<engine::Slider>> _bars;
    engine::Ref<ContinuousFillImage> _slow;
    engine::Ref<UIProgressBarHideable> _hiding;
    engine::Ref<UIAlphaDecaying> _damage;
    engine::Ref<PauseAim> _aim;
    // Start gives each tool its stamina limits once; after that Change updates stamina, durability
    // and the remaining amount together.
    std::vector<engine::Ref<UIControlButtonWithTouchPad>> _tools;
};

}  // namespace ui
