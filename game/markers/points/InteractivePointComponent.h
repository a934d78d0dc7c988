#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace actions {
class HandsAnimator;
class HelperRaycast;
class Movement;
}  // namespace actions
namespace chains {
class PlayerFightChecker;
}
namespace engine {
class Animator;
class Group;
class Image;
}  // namespace engine
namespace ui {
class UISimpleButton;
}
namespace world {
class PersistentSize;
}

namespace markers {

class APointPanel;
class InteractivePointFocusValidation;
class InteractivePointListener;
class InteractiveTarget;
struct InteractivePoint;

// An interactive point in the world: a dot from afar, a sign from nearer, and a panel when the player stands before it
// or looks at it. If he is too far from the panel, or it hangs above his view, it is shown on the HUD.
class InteractivePointComponent final : public engine::Component {
public:
    void Inject(actions::Movement& player, actions::HelperRaycast& crosshair, InteractivePointFocusValidation& focus,
                InteractivePointListener& listener, const chains::PlayerFightChecker* fight);
    FIELDS(_sign, _teaserIcon, _exclamations, _teaserDistance, _focusedDistance, _persistentSize, _animator,
           _focusedPlace, _canvasGroup, _hideTime)
    void Init(const InteractivePoint& point, InteractiveTarget& target);
    void Click();                    // on its sign
    void MakeTouchable();            // call this once its panel is in its place
    void SetFocused(float seconds);  // of real time: its panel stays open for so long
    void Leave();                    // fades, and can't be used any more

    const InteractivePoint& Point() const { return *_point; }
    const std::string& Uid() const;
    InteractiveTarget* Target() const { return _target.Get(); }
    engine::SceneObject& FocusedPlace() const { return *_focusedPlace; }
    float FocusedDistance() const { return _focusedDistance; }
    float SqrDistanceToPlayer() const { return _sqrDistance; }  // over the ground: who stands on the roof above is near
    bool IsTeaser() const { return _sqrDistance <= _teaserDistance * _teaserDistance; }
    bool IsFocused() const;  // he stands before it; something broad is read from where its sign is seen
    bool IsRemark() const;   // there is nothing to do at it
    bool IsHudShow() const { return _isHudShow; }
    bool IsCutOff() const;
    void ShowsOnHud(APointPanel& panel);
    APointPanel* Panel() const;  // the one that he sees; none before it first opens

private:
    void OnDisable() override;
    void FixedUpdate() override;
    void Measure();
    bool IsTurnedAway() const;
    bool IsBehind() const;
    bool IsFaced() const;
    bool IsLookedThrough(engine::Vector3 way, engine::Vector3 forward) const;
    bool IsLookedAt();
    bool IsAimed() const;
    void Show(bool isFocused, bool isHudShow);
    void LowerTool(bool isRead);

    engine::Ref<ui::UISimpleButton> _sign;
    engine::Ref<engine::Image> _teaserIcon;
    std::vector<engine::Ref<engine::SceneObject>> _exclamations;  // one for each EPointImportance
    float _teaserDistance = 6, _focusedDistance = 3;              // metres
    engine::Ref<world::PersistentSize> _persistentSize;
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::SceneObject> _focusedPlace;
    engine::Ref<engine::Group> _canvasGroup;
    float _hideTime = 0.3f;

    actions::Movement* _player = nullptr;
    const actions::HelperRaycast* _crosshair = nullptr;
    InteractivePointFocusValidation* _focus = nullptr;
    InteractivePointListener* _listener = nullptr;
    const chains::PlayerFightChecker* _fight = nullptr;

    const InteractivePoint* _point = nullptr;
    engine::Ref<InteractiveTarget> _target;
    engine::Ref<actions::HandsAnimator> _hands;
    engine::Ref<APointPanel> _hudPanel;
    std::vector<int> _touchable;  // ids of those of its objects that can be aimed at
    float _sqrDistance = 0, _size = 0;
    double _focusedEndTime = 0, _lookedElsewhere = 0;  // real time
    bool _isHudShow = false, _wasFocused = false, _isRead = false;
};

}  // namespace markers
