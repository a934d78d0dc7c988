#include "game/menus/promotion/CrossPromoObject.h"

#include "engine/core/Random.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/framework/localization/Localization.h"
#include "game/menus/promotion/CrossPromoManager.h"

#include <utility>

namespace menus {

void CrossPromoObject::Inject(framework::ILocalizationLanguage& language, engine::Random& random) {
    _language = &language;
    _random = &random;
}
void CrossPromoObject::Awake() {
    _body->SetActive(false);
    _shownIn = _language->CurrentLanguage();
}
void CrossPromoObject::Update() {
    const CrossPromoManager* promotion = CrossPromoManager::Instance();
    if (!promotion || !promotion->IsLoaded()) return;
    const framework::Language now = _language->CurrentLanguage();
    if (std::exchange(_shownIn, now) == now && _body->Active()) return;
    _app = _random->Int(0, promotion->GetCount());
    if (_icon) _icon->SetSprite(promotion->GetPicture(_app));
    if (_name) _name->SetText(promotion->GetTitle(_app));
    _body->SetActive(true);
}
void CrossPromoObject::OnClick() {
    if (auto* promotion = CrossPromoManager::Instance()) promotion->OpenAppLink(_app);
}

void ObjectOnTop::Update() {
    constexpr int Each = 10, Times = 6;
    if (_frames < Each * Times && ++_frames % Each == 0) GetTransform().SetLastSibling();
}

}  // namespace menus

COMPONENT(menus::CrossPromoObject)
COMPONENT(menus::ObjectOnTop)
