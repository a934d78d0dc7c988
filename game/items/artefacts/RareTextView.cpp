#include "game/items/artefacts/RareTextView.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/framework/localization/Localization.h"

namespace items {

void RareTextView::Set(int rare, bool noOrdinaryText) {
    if (!_text) _text = Get<engine::Text>();
    if (!_text || !_localization || !_extraSettings) return;
    const auto& colors = _extraSettings->RareColors;
    if (rare < 0 || rare >= static_cast<int>(colors.size())) rare = 0;
    if (!rare && noOrdinaryText) return _text->SetText("");
    _text->SetText(_localization->Get(engine::Format("Rare.{0}", rare)));
    if (!colors.empty()) _text->SetColor(colors[rare]);
}

}  // namespace items

COMPONENT(items::RareTextView)
