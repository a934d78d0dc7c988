#include "game/items/giving/CellsToMail.h"

#include "game/items/giving/ItemsForAdd.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/shop/mail/MailManager.h"

namespace items {

void CellsToMail::Unpack(const std::string& item, int bagUnique, const std::string& placement) const {
    const std::string uid = ContainersFactory::BagUid(item, bagUnique);
    IStorage* bag = bagUnique ? _containersFactory.GetSavedContainer(uid) : nullptr;
    if (!bag) return;
    for (Cell& cell : bag->Cells()) Send(cell, placement);
    _containersFactory.RemoveContainer(uid);
}
void CellsToMail::Send(Cell& cell, const std::string& placement) const {
    if (cell.Thing) Send(ItemForAdd::Of(cell), placement);
    cell.Reset();
}
void CellsToMail::Send(const ItemForAdd& item, const std::string& placement) const {
    Unpack(item.Uid, item.BagUnique, placement);
    _mailManager.PutMessage(shop::MailMessage::Of(item, placement));
}

}  // namespace items
