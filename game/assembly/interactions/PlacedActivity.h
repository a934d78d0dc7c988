#pragma once
#include "game/actions/activities/AActivity.h"
#include "game/actions/aim/Caster.h"

namespace chains {
struct FingerClicked;
}

namespace actions {

// Uses one kind of placed piece, in scenes without the activity Building. It searches at every second call only.
class PlacedActivity : public engine::Extends<AActivity, IInteractionActivity> {
public:
    PlacedActivity(Caster& caster, chains::FingerClicked& fingerClicked)
        : _caster(caster), _fingerClicked(fingerClicked) {}
    std::string Icon() const final { return "UIicon_action_01"; }
    bool Check() final;
    bool Act(items::Cell* cell) final;

protected:
    virtual engine::SceneObject* Look() = 0;  // the piece under the crosshair, or none
    virtual void Open(engine::SceneObject& piece) = 0;
    template <class T>
    T* LookFor(const char* layer) const {  // also finds a piece by the marker over it
        constexpr float reach = 2;
        T* piece = _caster.Cast<T>(reach, {layer});
        return piece ? piece : _caster.CastParent<T>(reach, {"Marker"});
    }

private:
    Caster& _caster;
    chains::FingerClicked& _fingerClicked;
    engine::Ref<engine::SceneObject> _current;
    bool _pause = false;
};

}  // namespace actions
