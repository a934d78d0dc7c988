#pragma once
#include "engine/container/Requests.h"
#include "engine/time/Routine.h"

namespace actions {
class Movement;
}
namespace app {
struct Die;
struct LockInput;
}  // namespace app
namespace framework {
struct UnloadLevel;
}
namespace player {
struct IPlayerForDialogController;
}
namespace ui {
class Shading;
class UIHudController;
class WindowsController;
}  // namespace ui

namespace npc {

struct DialogPhraseModel;
struct DialogStateChanged;
struct INpcMarkerController;

struct DialogSystemNeeds {
    using FromContainer = void;
    player::IPlayerForDialogController& _player;
    actions::Movement& _movement;
    engine::Lazy<INpcMarkerController> _markers;
    DialogStateChanged& _dialogStateChanged;
    ui::WindowsController& _windows;
    ui::UIHudController& _controls;
    ui::Shading& _shading;
    app::Die& _die;
    app::LockInput& _lockInput;
    framework::UnloadLevel& _unloadLevel;
    engine::Routines& _routines;
    engine::Clock& _clock;
};

// Stages a talk: the picture darkens, then the player stands before the person, and the camera shows both. However the
// talk ends, he has his body back, once.
class DialogSystem final : public engine::Implements<>, DialogSystemNeeds {
public:
    explicit DialogSystem(DialogSystemNeeds needs);
    bool IsTalk() const { return _stage != Stage::None; }
    bool CanBegin() const;                                                              // nobody talks, or just did
    bool IsLeaving() const { return _stage == Stage::Leaves || !IsTalk(); }             // nothing more is said
    void StartDialog(const DialogPhraseModel& phrase, engine::Transform& playerPoint);  // one at a time
    void EndDialog(engine::Callback<> onBack);  // darkens once more, and tells when the player has his body back
    void EndDialogQuiet();                      // at once, for a window that covers all
    void CutOff();                              // the talk can't go on

private:
    enum class Stage { None, Begins, Talks, Leaves };
    engine::Routine Begin(const DialogPhraseModel& phrase);
    engine::Routine Leave(engine::Callback<> onBack);
    engine::Routine FinishFilm();
    void FilmEnd();
    void GiveBody();
    void Finish();

    Stage _stage = Stage::None;
    bool _hasBody = true, _isFilmed = false;
    double _endedAt = -1;
    engine::Ref<actions::Movement> _body;
    engine::Ref<engine::Transform> _point;
    engine::Handle _steps, _away;
};

}  // namespace npc
