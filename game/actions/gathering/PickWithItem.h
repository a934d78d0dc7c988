#pragma once
#include "engine/container/Requests.h"
#include "game/actions/activities/AActivity.h"
#include "game/actions/activities/AudioActivity.h"

#include <optional>

namespace engine {
class Clock;
}
namespace items {
class PlayerBackpacksManager;
class StackContainer;
}  // namespace items

namespace actions {

class ArmsDrawer;
class HelperRaycast;
struct IToolUseService;
class PickUtil;
class WeaponModels;

struct PickWithItemNeeds {
    using FromContainer = void;
    items::PlayerBackpacksManager& _backpacks;
    ArmsDrawer& _arms;
    HelperRaycast& _helperRaycast;
    IToolUseService& _toolUseService;
    PickUtil& _pickUtil;
    WeaponModels& _weaponModels;
    const ArmsData& _armsData;
    world::AudioPlayer& _audioPlayer;
    engine::Random& _random;
    engine::Clock& _clock;
};

// Works on the node under the crosshair, with a tool from the belt or from the backpack.
class PickWithItem : public engine::Extends<AActivity, IInteractionActivity, IActivityWithCheckItem>,
                     protected PickWithItemNeeds {
public:
    explicit PickWithItem(PickWithItemNeeds needs);

    int Priority() const override { return 300; }
    std::string GetUid() const final { return "PickWithItem"; }
    bool Check() final;
    bool TakesOutTool() const final { return true; }
    bool IsForFist() const final { return _checkedItem; }  // an empty hand takes out the tool that he has
    bool GoesOn() const final { return _checkedItem; }     // without a tool one press tells enough
    bool Act(items::Cell* cell) override;
    void Disable() final { _isUse = false; }
    bool CheckItem() override;
    bool Mean(engine::SceneObject& thing) final;

protected:
    virtual TypeArmsAnimation Swing() const { return TypeArmsAnimation::None; }
    const items::Item* Tool() const { return _checkedItem; }  // as last checked

private:
    struct Found {
        const items::StackContainer* Where = nullptr;
        items::Cell* Cell = nullptr;
    };
    Found FindUsedCell() const;  // of the first tool that isn't broken
    void Pick();                 // the swing strikes

    const items::Item* _checkedItem = nullptr;
    AudioActivity _audioActivity;
    double _lockedUntil = 0;  // one swing at a time, however short it looks
};

class PickWithAxe final : public PickWithItem {
public:
    using PickWithItem::PickWithItem;
    std::string Icon() const override { return "UIicon_action_03"; }
    std::string ActionTextForAim() const override { return "Act.Cutoff"; }
    items::ThingUse ItemForPick() const override;
    bool CheckItem() override;  // without an axe there is nothing to offer
};

class PickWithPickaxe final : public PickWithItem {
public:
    using PickWithItem::PickWithItem;
    std::string Icon() const override { return "UIicon_action_04"; }
    std::string ActionTextForAim() const override { return "Act.Mine"; }
    items::ThingUse ItemForPick() const override;

private:
    TypeArmsAnimation Swing() const override { return TypeArmsAnimation::Slash; }
};

}  // namespace actions
