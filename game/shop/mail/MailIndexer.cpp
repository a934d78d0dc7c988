#include "game/shop/mail/MailIndexer.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

namespace shop {

int MailIndexer::GetNextIndex() {
    const int next = _dataService.GetInt("index.mail") + 1;
    _dataService.SetInt("index.mail", next);
    _dataService.Save();
    return next;
}

}  // namespace shop

SERVICE(shop::MailIndexer)
