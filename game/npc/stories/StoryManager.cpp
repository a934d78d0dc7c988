#include "game/npc/stories/StoryManager.h"

#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/ui/windows/WindowsController.h"

namespace npc {

const Storie* Stories::GetStorie(const std::string& uid) const { return engine::FindBy(_stories, &Storie::Uid, uid); }

StoryManager::StoryManager(StoryStart& start, app::ScreenStateChange& onStateChange, ui::WindowsController& windows,
                           engine::Clock& clock)
    : _windows(windows), _clock(clock) {
    start.Listen(this, [this](const std::string& uid) { _story = uid; });
    onStateChange.Listen(this,
                         [this](actions::ScreenState state) { _isOpenWorld = state == actions::ScreenState::None; });
}
bool StoryManager::IsPaused() const { return !_isOpenWorld; }
void StoryManager::Step() {
    if (_story.empty() || (_timer += _clock.Delta()) < TimePeriod) return;
    _timer = 0;
    _windows.Window<StorieWindowManager, std::string>().Fire(std::exchange(_story, ""));
}

void StorieWindowView::Refresh(const std::string& header, const std::string& text, const std::string& icon,
                               bool isLast) {
    _header->SetText(header);
    _text->SetText(text);
    ui::UISupport::SetSprite(_icon.Get(), icon);
    _next->Object().SetActive(!isLast);
    _continue->Object().SetActive(isLast);
}
void StorieWindowView::Listen(engine::Callback<> onNext, engine::Callback<> onClose) {
    _next->Listen(std::move(onNext));
    _continue->Listen(onClose);
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void StorieWindowView::Unlisten() { _next->Unlisten(), _continue->Unlisten(), _close->Unlisten(); }

void StorieWindowManager::Open(std::string uid) {
    _currentStep = 0;
    _currentStorie = _stories.GetStorie(uid);
    if (_currentStorie && !_currentStorie->Steps.empty()) return ShowStep();
    engine::LogError("There is no story \"" + uid + "\"");
    _currentStorie = nullptr;
}
void StorieWindowManager::Listen() {
    const engine::Callback<> close(this, [this] { CloseSelf(); });
    if (!_currentStorie) return close();
    _view->Listen({this, &StorieWindowManager::OnNext}, close);
}
void StorieWindowManager::OnNext() {
    ++_currentStep;
    ShowStep();
}
void StorieWindowManager::ShowStep() {
    const auto& [uid, steps] = *_currentStorie;
    const std::string number = (_currentStep < 10 ? "0" : "") + engine::ToText(static_cast<int>(_currentStep));
    _view->Refresh(_localization.Get(uid, "Header"), _localization.Get(uid, "Step" + number), steps[_currentStep].Icon,
                   _currentStep + 1 >= steps.size());
}

class StoriesInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<StoryStart>();
        Bind<Stories>();
        Bind<StoryManager>().AtStart();
        Bind<StorieWindowManager>();
        BindWindow<StorieWindowView>("Storie");
    }
};

}  // namespace npc

COMPONENT(npc::StorieWindowView)
SERVICE(npc::StoryManager)
SERVICE(npc::StorieWindowManager)
TABLE(npc::Stories, "Stories")
INSTALLER(npc::StoriesInstaller)
