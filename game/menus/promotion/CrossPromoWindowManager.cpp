#include "game/menus/promotion/CrossPromoWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/storage/IDataService.h"
#include "game/menus/promotion/CrossPromoManager.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace menus {
namespace {

constexpr const char* ShowCounter = "crosspromo.show.counter";

}  // namespace

void CrossPromoWindowView::Listen(engine::Callback<> onClose, engine::Callback<> onOk) {
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
    _ok->Listen(std::move(onOk));
}
void CrossPromoWindowView::Unlisten() {
    _close->Unlisten();
    _ok->Unlisten();
}
void CrossPromoWindowView::SetImage(std::shared_ptr<engine::Sprite> picture) { _image->SetSprite(std::move(picture)); }

void CrossPromoWindowManager::Listen() {
    if (auto* promotion = CrossPromoManager::Instance()) _view->SetImage(promotion->GetPicture(_app));
    _view->Listen({this, &CrossPromoWindowManager::OnClose}, {this, &CrossPromoWindowManager::OnOk});
}
void CrossPromoWindowManager::OnClose() { CloseSelf(); }
void CrossPromoWindowManager::OnOk() {
    if (auto* promotion = CrossPromoManager::Instance()) promotion->OpenAppLink(_app);
    OnClose();
}

void CrossPromoWindowStarter::Start() {
    CrossPromoManager* promotion = CrossPromoManager::Instance();
    if (wasOffered || !promotion || !promotion->IsLoaded()) return;
    const int counter = _dataService.AddInt(ShowCounter, 1, -1);
    _dataService.Save();
    if (counter % promotion->GetFrequency() != 0) return;
    const int count = promotion->GetCount(), first = _random.Int(0, count);
    for (int i = 0; i < count; ++i) {
        const int app = (first + i) % count;
        if (!promotion->IsFreeImpressions(app)) continue;
        wasOffered = true;
        return _transitions.CrossPromo.Fire(app);
    }
}

}  // namespace menus

COMPONENT(menus::CrossPromoWindowView)
SERVICE(menus::CrossPromoWindowManager)
SERVICE(menus::CrossPromoWindowStarterTransitions)
SERVICE(menus::CrossPromoWindowStarter)
