#include "game/framework/localization/TextLocalization.h"

#include "engine/gui/Text.h"
#include "engine/render/Text3D.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/scenes/UnloadLevel.h"

namespace framework {
namespace {

std::string InCase(const std::string& text, TextCase wanted) {
    return wanted == TextCase::None ? text : wanted == TextCase::Upper ? engine::Upper(text) : engine::Lower(text);
}

template <class Renderer>
void ListenBeside(Renderer& renderer) {
    if (auto* localization = renderer.template Get<TextLocalization>())
        localization->Listen({&renderer, &Renderer::Refresh});
}

template <class Label>
void Write(const engine::Component& renderer, const std::string& value, TextCase wanted) {
    if (auto* label = renderer.Get<Label>()) label->SetText(InCase(value, wanted));
}

}  // namespace

void TextLocalization::Construct(ILocalizationInternal& localization, UnloadLevel& onUnload) {
    if (_localization) return;
    _localization = &localization;
    _onUnload = &onUnload;
    onUnload.Listen(this, &TextLocalization::Dispose);
    localization.OnLanguageChanged().Listen(this, &TextLocalization::Render);
}

void TextLocalization::Dispose() {
    if (!_localization) return;
    _localization->OnLanguageChanged().Unlisten(this);
    _onUnload->Unlisten(this);
}

void TextLocalization::Set(const std::string& domain, const std::string& key) {
    _key = key;
    _id = domain + "." + key;
    Render();
}
void TextLocalization::Set(const std::string& id) {
    _key = _id = id;
    Render();
}
void TextLocalization::SetParams(std::vector<std::string> textParams) {
    _textParams = std::move(textParams);
    Render();
}
void TextLocalization::Clear() { _key = _id = ""; }

std::string TextLocalization::Get() const {
    return _listener && _localization && IsOk() ? _localization->GetById(_id) : "";
}

void TextLocalization::Listen(Listener listener) { _listener = std::move(listener); }

void TextLocalization::Render() {
    if (!_listener || !_localization || !IsOk()) return;
    std::string text = _localization->GetById(_id);
    if (!_textParams.empty()) text = engine::Format(text, _textParams);
    _listener(text);
}

void TextLocalization::Describe(engine::Fields& fields) {
    fields.Field("_id", _id);
    fields.Field("_key", _key);
    if (_key.empty()) _key = _id;
}

void UiTextLocalization::Awake() { ListenBeside(*this); }
void UiTextLocalization::Refresh(const std::string& value) {
    if (!value.empty()) Write<engine::Text>(*this, value, _case);
}
void UiTextLocalization::Describe(engine::Fields& fields) { fields.Field("_case", _case); }

void TextProLocalization::OnEnable() { ListenBeside(*this); }
void TextProLocalization::Refresh(const std::string& value) { Write<engine::Text>(*this, value, _case); }
void TextProLocalization::Describe(engine::Fields& fields) { fields.Field("_case", _case); }

void TextMeshLocalization::OnEnable() { ListenBeside(*this); }
void TextMeshLocalization::Refresh(const std::string& value) { Write<engine::Text3D>(*this, value, _case); }
void TextMeshLocalization::Describe(engine::Fields& fields) { fields.Field("_case", _case); }

}  // namespace framework

COMPONENT(framework::TextLocalization)
COMPONENT(framework::UiTextLocalization)
COMPONENT(framework::TextProLocalization)
COMPONENT(framework::TextMeshLocalization)
