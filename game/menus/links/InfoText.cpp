#include "game/menus/links/InfoText.h"

#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "game/app/settings/Links.h"

namespace menus {

void InfoText::Awake() { _text = Get<engine::Text>(); }
void InfoText::LateUpdate() {
    if (_text && engine::Contains(_text->GetText(), "[")) _text->SetText(WithLinks(_text->GetText()));
}

std::string InfoText::WithLinks(std::string_view text) {
    std::string linked;
    int links = 0;
    for (std::size_t at = 0; at < text.size();) {
        const std::size_t from = text.find_first_of("[]", at), to = text.find_first_of("[]", from + 1);
        linked += text.substr(at, from - at);
        if (from == text.npos) break;
        if (to == text.npos) return linked += text.substr(from + 1);
        linked += "<link=" + std::to_string(links++) + "><color=dark rust>";
        linked += text.substr(from + 1, to - from - 1);
        linked += "</color></link>";
        at = to + 1;
    }
    return linked;
}

void InfoText::OnPointerClick(engine::PointerEvent& event) {
    const std::string link = _text ? _text->LinkAt(event.Position) : "";
    const auto pages = app::Links::Read(GetWorld().Get<engine::Resources>());
    if (link == "0") _device->OpenAddress(pages.TermsOfUse);
    if (link == "1") _device->OpenAddress(pages.Privacy);
}

}  // namespace menus

COMPONENT(menus::InfoText)
