#include "game/shop/mail/MailIndexer.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

namespace shop {

int MailIndexer::GetNextIndex() {
    const int next = static_cast<int>(_dataService.GetLong("index.mail")) + 1;  // also after a damaged one
    _dataService.SetInt("index.mail", next);
    _dataService.Save();
    return next;
}

}  // namespace shop

SERVICE(shop::MailIndexer)
