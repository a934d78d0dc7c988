/*
 * Declares the three parts of reading a note: the manager that keeps the unread list, the window's
 * view, and the window's manager between them. The window manager opens with an item, fills the
 * view with localized text, and reports back to NotesManager when the window is gone.
 */
#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/ui/windows/WindowManager.h"

#include <vector>

namespace app {
struct StatisticsAdd;
}
namespace engine {
class Group;
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
struct Item;
}  // namespace items
namespace ui {
class UISimpleButton;
class WindowsController;
class WindowsOpenSequencer;
}  // namespace ui

namespace npc {

struct NotesAddSignal;

// Shows each note that the player finds as soon as it may. It counts as read when he closes it: until then it is saved.
class NotesManager final : public engine::Implements<engine::IInitializable> {
public:
    using Record = app::SavedRecord<std::vector<std::string>, "notes.unread">;
    NotesManager(NotesAddSignal& notesAdd, Record unread, ui::WindowsOpenSequencer& sequencer, items::Items& items,
                 app::StatisticsAdd& statisticsAdd);
    // Queues what was still unread in the save.
    void Initialize() override;
    // Called by NotesWindowManager after the window has gone; a uid that isn't in the list removes
    // nothing but still counts in statistics.
    void OnRead(const std::string& uid);

private:
    // Does nothing for a uid that the items table doesn't know.
    void Show(const std::string& uid, bool isTaken);
    // The const is on the record, not on the list: uids are still added and erased through it, and
    // each change needs a Save.
    const Record _unread;
    ui::WindowsOpenSequencer& _sequencer;
    items::Items& _items;
    app::StatisticsAdd& _statisticsAdd;
};

class NotesWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _cnvsGroup, _image, _name, _about, _closeButton)
    void Set(const items::Item& item, const std::string& name, const std::string& about);
    // Passes the same callback to the close button and to the base window's own closing.
    void Listen(engine::Callback<> onClose);
    void Unlisten() override;

private:
    engine::Ref<engine::Group> _cnvsGroup;
    engine::Ref<engine::Image> _image;
    engine::Ref<engine::Text> _name, _about;
    engine::Ref<ui::UISimpleButton> _closeButton;
};

class NotesWindowManager final
    : public engine::Extends<ui::WindowManager<NotesWindowView>, ui::IOpen<const items::Item*>, ui::IPopUp> {
public:
    NotesWindowManager(NotesWindowView* view, ui::WindowsController& windows, NotesManager& notes,
                       const framework::LocalizationManager& localization)
        : Extends(view), _windows(windows), _notes(notes), _localization(localization) {}
    // Reads the note at once without a null test, so it must be a real item; NotesManager::Show
    // makes sure of that.
    void Open(const items::Item* note) override;
    void Listen() override;

private:
    ui::WindowsController& _windows;
    NotesManager& _notes;
    const framework::LocalizationManager& _localization;
};

}  // namespace npc
