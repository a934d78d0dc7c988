#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/body/MovementController.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/preview/INewBuildPreview.h"
#include "game/building/replace/INewBuildReplacer.h"
#include "game/building/replace/ReplaceSignals.h"

namespace building {

constexpr auto Raft = NewBuildKey::Raft_Island;

struct NewBuildProxyReplacerNeeds {
    using FromContainer = void;
    ReplaceSignals& _replaceSignals;
    replace::Choose& _choose;
    replace::Replace& _replace;
    replace::Remove& _remove;
    replace::Highlight& _highlight;
    INewBuildReplacer& _buildReplacer;
    INewBuild& _newBuild;
    INewBuildPreview& _buildPreview;
    actions::MovementController& _movementController;
    MoveNow& _moveNow;
};

// Does what the replace panel asks for: takes the piece that the player looks at, puts it down elsewhere, or removes
// it.
class NewBuildProxyReplacer final : public engine::Implements<engine::ITickable>, NewBuildProxyReplacerNeeds {
public:
    explicit NewBuildProxyReplacer(NewBuildProxyReplacerNeeds needs) : NewBuildProxyReplacerNeeds(needs) {
        _replaceSignals.InitReplace.Listen(this, &NewBuildProxyReplacer::OnInit);
        _replaceSignals.ResetReplace.Listen(this, &NewBuildProxyReplacer::OnReset);
        _choose.Listen(this, &NewBuildProxyReplacer::OnChoose);
        _replace.Listen(this, &NewBuildProxyReplacer::OnReplace);
        _remove.Listen(this, &NewBuildProxyReplacer::OnRemove);
    }
    void Tick() override {
        if (_isReplacerActive && !_isMoverActivate)
            _highlight.Fire(_buildReplacer.IsSelected(), _buildReplacer.Selected());
    }

private:
    bool IsAsked() const { return _isReplacerActive && _buildReplacer.IsSelected(); }
    void OnInit() {
        _buildReplacer.Start();
        _isReplacerActive = true, _isMoverActivate = false;
        if (!_movementController.IsOutRaftNow()) _buildPreview.SetView(Raft);
    }
    void OnReset() {
        _buildReplacer.Stop();
        _isReplacerActive = _isMoverActivate = false;
    }
    void OnChoose() {
        if (!IsAsked()) return;
        _isMoverActivate = true;
        _buildReplacer.StartMove();
    }
    void OnReplace() {
        if (!IsAsked() || !_isMoverActivate) return;
        _isMoverActivate = false;
        NewBuildValue value = _buildPreview.GetPreview();
        value.InstanceId = _buildReplacer.Selected()->Id();
        _moveNow.Fire(value);
        _buildReplacer.StopMove();
    }
    void OnRemove() {
        if (!IsAsked()) return;
        _newBuild.Destroy(_buildReplacer.Selected()->Id(), Raft);
        _buildReplacer.Stop();
        _isMoverActivate = false;
    }

    bool _isReplacerActive = false, _isMoverActivate = false;
};

}  // namespace building

SERVICE(building::NewBuildProxyReplacer)
