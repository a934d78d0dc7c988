#include "game/npc/dialogs/ModernDialogWindowManager.h"

#include "engine/animation/Speaker.h"
#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/npc/dialogs/ModernDialogData.h"
#include "game/npc/dialogs/NpcSkeletonService.h"
#include "game/npc/dialogs/RunningTextView.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

namespace npc {

void ModernDialogWindowView::Listen(engine::Callback<> onNext) {
    _nextButton->Listen(onNext);
    _closeButton->Listen(onNext);
    ListenClose(std::move(onNext));
}
void ModernDialogWindowView::Unlisten() {
    _nextButton->Unlisten();
    _closeButton->Unlisten();
}
void ModernDialogWindowView::Set(const std::string& name, const std::string& text, bool isLast) {
    _nameText->SetText(name);
    _nextButton->Object().SetActive(!isLast);
    _closeButton->Object().SetActive(isLast);
    _nextDisable->SetActive(true);
    _mainText->Set(text, {this, [this] { _nextDisable->SetActive(false); }});
}
void ModernDialogWindowView::SetImage(const std::string& sprite) {
    _npcSkeleton->Object().SetActive(false);
    _npcImage->Object().SetActive(true);
    ui::UISupport::SetSprite(_npcImage.Get(), sprite);
}
void ModernDialogWindowView::SetSkeleton(const std::string& speaker) {
    _npcImage->Object().SetActive(false);
    _npcSkeleton->Object().SetActive(true);
    _npcSkeleton->Show(speaker);
}

void ModernDialogWindowManager::Open(ModernDialogWindowValue line) {
    if (line.IsLast)
        _windows.WhenGone<ModernDialogWindowManager>(
            {this, [this, uid = line.Uid] { _statisticsAdd.Fire(ModernDialogData::GetShowEndEvent(uid), 1); }});
    const ModernDialogCharacter& who = *line.Character;
    if (who.IsAnimated)
        _view->SetSkeleton(_skeletons.GetSkeleton(who.Asset));
    else
        _view->SetImage(who.Asset);
    _view->Set(_localization.Get(who.Name), _localization.Get(line.Text), line.IsLast);
}
void ModernDialogWindowManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
}

}  // namespace npc

COMPONENT(npc::ModernDialogWindowView)
SERVICE(npc::ModernDialogWindowManager)
TRAIT(npc::ModernDialogWindowManager, ui::RequiredPauseSettings())
