#pragma once
#include "engine/gui/PointerEvents.h"
#include "game/ui/hints/HintStatusData.h"

#include <vector>

namespace ui {

class HintStatusManager;
class UISimpleButton;

// An inventory cell. While it holds an item, that item's own hint is shown in place of the cell's.
struct IHintCell {
    virtual ~IHintCell() = default;
    virtual bool HasItem() const = 0;
};
struct IUpgradableResultSlot {
    virtual ~IUpgradableResultSlot() = default;
};

// Makes an element explain itself when it is tapped.
class HintStatusComponent : public engine::Component {
public:
    void Inject(HintStatusManager* manager);
    FIELDS(_uid, _point, _direction, _viewType)
    static std::vector<HintStatusComponent*> List(engine::World& world);

    void Init(HintStatusManager& manager);
    UISimpleButton& Button();
    void Click();
    void ClickByCellAsItem();
    void ShowNow();
    void CloseHint() { IShowNow = false; }

    void Set(const std::string& uid, engine::Transform& point, engine::Vector3 shift, HintDirection direction);
    void SetCellAsItem() { _isCellAsItem = true; }
    const std::string& Uid() const { return _uid; }
    void SetUid(const std::string& uid) { _uid = uid; }
    void SetClickDisable(bool disable) { IsClickDisable = disable; }
    void SetButtonTransformDisable(bool disable);
    void UnListen();
    void SetHintWithButton(const std::string& uid, const std::string& localKey, engine::Callback<> onButtonClick,
                           engine::Callback<const HintStatusData&> onHintClick, bool withHeader);

    engine::Vector3 Shift;
    HintStatusData Data;
    bool IsClickDisable = false, IShowNow = false;

protected:
    virtual void Show(HintType type);
    virtual void ClickForButton();
    engine::Vector2 Place() const;
    bool PrepareButtonHint();

    std::string _uid;
    engine::Ref<engine::Transform> _point;
    HintDirection _direction = HintDirection::Under;
    HintViewType _viewType = HintViewType::Base;
    HintStatusManager* _manager = nullptr;

private:
    void Awake() override;
    void OnDisable() override;
    void TellShown();  // this hint, and no other
    void OnButtonClick() { _onButtonClick(); }
    engine::Callback<> _onButtonClick;
    engine::Ref<UISimpleButton> _button;
    bool _isCellAsItem = false;
};

class ParametrizedHintStatusComponent final : public HintStatusComponent {
public:
    FIELDS_AFTER(HintStatusComponent)
    std::vector<std::string> HeaderParameters, DescriptionParameters;

private:
    void Show(HintType type) override;
    void ClickForButton() override;
};

// The same in a scrolled list: a drag that begins on the element scrolls the list and closes the hint.
class HintStatusComponentForScrollRect final : public HintStatusComponent,
                                               public engine::IPotentialDrag,
                                               public engine::IDragBegin,
                                               public engine::IDragMove,
                                               public engine::IDragEnd {
public:
    FIELDS_AFTER(HintStatusComponent)
    void OnPotentialDrag(engine::PointerEvent& event) override;
    void OnBeginDrag(engine::PointerEvent& event) override;
    void OnDrag(engine::PointerEvent& event) override;
    void OnEndDrag(engine::PointerEvent& event) override;
};

}  // namespace ui
