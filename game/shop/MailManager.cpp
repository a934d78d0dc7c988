#include "game/shop/MailManager.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

namespace shop {

MailMessage MailMessage::Of(const items::Cell& cell, std::string placement) {
    return {.Item = cell.Thing ? cell.Thing->Uid.Uid : "",
            .Quantity = cell.Quantity,
            .Placement = std::move(placement),
            .Durability = cell.Durability,
            .Rare = cell.Rare,
            .Stars = cell.Stars,
            .ArtefactUnique = cell.ArtefactUnique};
}

void MailManager::PutMessage(MailMessage message) {
    _data.Messages.push_back(std::move(message));
    Save();
}
void MailManager::Load() {
    engine::Guarded("MailManager", [this] { _data = _dataService.GetObject(SAVE_KEY, MailMessages()); });
}
void MailManager::Save() { _dataService.SetObject(SAVE_KEY, _data), _dataService.Save(); }

}  // namespace shop

STAND_IN(shop::MailManager)
