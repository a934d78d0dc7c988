#include "game/npc/dialogs/NarrativeCardWindowManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/npc/dialogs/INarrativeCardShowService.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

namespace npc {

void NarrativeCardWindow::Set(const std::string& chapter, const std::string& chapterName) {
    _chapterLocalization->Set(chapter);
    _chapterNameLocalization->Set(chapterName);
}
void NarrativeCardWindow::Listen(engine::Callback<> onEnd) {
    _onAnimationEnd = onEnd;
    _skip->Listen(onEnd);
    ListenClose(std::move(onEnd));
}
void NarrativeCardWindow::Unlisten() {
    _onAnimationEnd = {};
    _skip->Unlisten();
}

void NarrativeCardWindowManager::Open(NarrativeCardOpenValue value) {
    _windows.WhenGone<NarrativeCardWindowManager>(std::move(value.OnComplete));
    _view->Set(value.ChapterLocalization, value.ChapterNameLocalization);
}
void NarrativeCardWindowManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
}

class NarrativeCardShowService final : public engine::Implements<INarrativeCardShowService> {
public:
    explicit NarrativeCardShowService(ui::WindowsController& windows) : _windows(windows) {}
    void Show(const std::string& chapter, const std::string& chapterName, engine::Callback<> onComplete) override {
        _windows.Window<NarrativeCardWindowManager, NarrativeCardOpenValue>().Fire({chapter, chapterName, onComplete});
    }

private:
    ui::WindowsController& _windows;
};

}  // namespace npc

COMPONENT(npc::NarrativeCardWindow)
SERVICE(npc::NarrativeCardWindowManager)
SERVICE(npc::NarrativeCardShowService)
