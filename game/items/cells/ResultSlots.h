#pragma once
// Other looks of a slot for what is made, given or won.

#include "game/items/cells/UIUpgradableResultSlot.h"

namespace engine {
class Animator;
class Group;
class Later;
}  // namespace engine
namespace framework {
class LocalizationManager;
}

namespace items {

class UIUpgradableResultSlotWithName final : public AbstractUpgradableResultSlot {
public:
    void Inject(framework::LocalizationManager* localization) { _localization = localization; }
    FIELDS_AFTER(AbstractUpgradableResultSlot, _name, _image, _count)
    const items::Item* Item() const override { return _item; }
    int Rare() const override { return _rare; }
    void Set(const items::Item& item, int count, int rare = 0, int currentAmount = Unknown) override;

private:
    engine::Ref<engine::Text> _name, _count;
    engine::Ref<engine::Image> _image;
    framework::LocalizationManager* _localization = nullptr;
    const items::Item* _item = nullptr;
    int _rare = 0;
};

// A prize that fades and grows as it is won.
class UIHideSlot final : public UIUpgradableResultSlot {
public:
    FIELDS_AFTER(UIUpgradableResultSlot, _border, _canvasGroup)
    void SetAlpha(float duration, float alpha);
    void SetAplhaBorder(float duration, float alpha);
    void ScaleImage(float duration, float scale);
    void SetBorder(const std::string& sprite);

private:
    engine::Ref<engine::Image> _border;
    engine::Ref<engine::Group> _canvasGroup;
};

// Shows "+3 rope" beside the button that made it, which then rests for a moment.
class UIHintSlot final : public engine::Component {
public:
    void Inject(engine::Later& later) { _later = &later; }
    FIELDS(_blockForSeconds, _animator, _text, _icon)
    void Show(int count, const std::string& icon, const std::string& name);

private:
    void BlockButton(bool block);
    float _blockForSeconds = 1;
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::Text> _text;
    engine::Ref<engine::Image> _icon;
    engine::Later* _later = nullptr;
    engine::Handle _unblocking;
};

}  // namespace items
