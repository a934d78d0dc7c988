/*
 * Takes a found note from the signal to its window and out of the unread list. NotesManager
 * records the uid, saves, and hands the item to the window sequencer; NotesWindowManager then
 * fills the view and arranges for OnRead once the window is gone. OnRead drops the uid and reports
 * the reading to statistics. Notes left unread are queued again by Initialize.
 */
#include "game/npc/notes/NotesManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/npc/notes/NotesAddSignal.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

#include <algorithm>

namespace npc {

NotesManager::NotesManager(NotesAddSignal& notesAdd, Record unread, ui::WindowsOpenSequencer& sequencer,
                           items::Items& items, app::StatisticsAdd& statisticsAdd)
    : _unread(std::move(unread)), _sequencer(sequencer), _items(items), _statisticsAdd(statisticsAdd) {
    // The uid is saved before the window is asked for, so a note that still waits its turn is not
    // lost when the game ends.
    notesAdd.Listen(this, [this](const std::string& uid, bool isTaken) {
        _unread->push_back(uid);
        _unread.Save();
        Show(uid, isTaken);
    });
}
void NotesManager::Initialize() {
    // How a saved note was found isn't recorded, so all of them go through the queue as if given.
    for (const std::string& uid : *_unread) Show(uid, false);
}
void NotesManager::Show(const std::string& uid, bool isTaken) {
    const items::Item* note = _items.Get(items::ThingType(uid));
    if (!note) return;
    if (isTaken)
        _sequencer.AddAsked<NotesWindowManager, const items::Item*>(note);
    else
        _sequencer.AddInQueue<NotesWindowManager, const items::Item*>(note);
}
void NotesManager::OnRead(const std::string& uid) {
    // Erases one entry only: a note found twice is listed twice, and each reading removes one.
    if (const auto note = std::ranges::find(*_unread, uid); note != _unread->end()) _unread->erase(note);
    // For the uid "letter" the key is "close.note.letter", raised by 1.
    _statisticsAdd.Fire("close.note." + uid, 1);
    _unread.Save();
}

void NotesWindowView::Set(const items::Item& item, const std::string& name, const std::string& about) {
    constexpr float seconds = 1.5f;
    ui::UISupport::SetSprite(_image.Get(), item.Icon);
    _name->SetText(name);
    _about->SetText(about);
    _cnvsGroup->SetAlpha(0);
    ui::UISupport::DoAlpha(*_cnvsGroup, 1, seconds);
}
void NotesWindowView::Listen(engine::Callback<> onClose) {
    // The button gets a copy first; the move in the next line must stay last, since it gives the
    // callback away.
    _closeButton->Listen(onClose);
    ListenClose(std::move(onClose));
}
void NotesWindowView::Unlisten() { _closeButton->Unlisten(); }

void NotesWindowManager::Open(const items::Item* note) {
    const std::string& uid = note->Uid.Uid;
    // The callback captures its own copy of uid, though uid is a reference here, so it doesn't
    // depend on the item when it runs later.
    _windows.WhenGone<NotesWindowManager>({&_notes, [this, uid] { _notes.OnRead(uid); }});
    _view->Set(*note, _localization.Get(uid, "Name"), _localization.Get(uid, "Description"));
}
void NotesWindowManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
}

}  // namespace npc

COMPONENT(npc::NotesWindowView)
SERVICE(npc::NotesManager)
SERVICE(npc::NotesWindowManager)
TRAIT(npc::NotesWindowManager, ui::RequiredPauseSettings())
