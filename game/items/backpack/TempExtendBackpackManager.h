#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/items/giving/CellsToMail.h"

namespace items {

class ExtendableBackpackSettings;
class PlayerBackpacksManager;

// While a benefit lasts, the whole extension is open. What lies in the cells that close again goes into the mail.
class TempExtendBackpackManager final : public engine::Implements<> {
public:
    struct Extension {
        bool Active = false;
        int LastSize = 0;
        FIELDS(Active, LastSize)
        bool operator==(const Extension&) const = default;
    };
    using Record = app::SavedRecord<Extension, "extend.tmp">;

    TempExtendBackpackManager(PlayerBackpacksManager& playerBackpacks, ExtendableBackpackSettings& settings,
                              CellsToMail mail, Record extension)
        : _playerBackpacks(playerBackpacks), _settings(settings), _mail(mail), _extension(std::move(extension)) {}
    bool IsActive() const { return _extension->Active; }
    void ExtendToMax();
    void ExtendToLast();

private:
    PlayerBackpacksManager& _playerBackpacks;
    ExtendableBackpackSettings& _settings;
    const CellsToMail _mail;
    const Record _extension;
};

}  // namespace items
