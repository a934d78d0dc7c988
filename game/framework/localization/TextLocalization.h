#pragma once
// A label that follows the player's language: TextLocalization knows the id, and a renderer beside it writes the text.
//
//     "components": [{ "type": "Text" }, { "type": "TextLocalization", "_id": "Buttons.Take" }, { "type":
//     "UiTextLocalization" }]

#include "engine/core/Text.h"
#include "engine/scene/Component.h"
#include "game/framework/localization/Language.h"

#include <string>
#include <vector>

namespace framework {

struct ILocalizationInternal;
struct UnloadLevel;

class TextLocalization final : public engine::Component {
public:
    using Listener = engine::Callback<const std::string&>;

    void Inject(ILocalizationInternal& localization, UnloadLevel& onUnload) { Construct(localization, onUnload); }
    // Only the first call counts. Who makes labels himself calls it himself.
    void Construct(ILocalizationInternal& localization, UnloadLevel& onUnload);

    void Set(const std::string& domain, const std::string& key);
    void Set(const std::string& id);
    void SetParams(std::vector<std::string> textParams);
    std::string Get() const;  // without the arguments; empty for a label that isn't shown
    void Clear();             // the label keeps its last text
    void Listen(Listener listener);
    void Unlisten() { _listener = {}; }
    bool IsOk() const { return !_id.empty() && !_key.empty(); }
    void Dispose();

    void Describe(engine::Fields& fields);  // "_id", the whole id; "_key" where code asks for the key alone

private:
    void Start() override { Render(); }
    void OnEnable() override { Render(); }
    void Render();

    std::string _key, _id;
    Listener _listener;
    ILocalizationInternal* _localization = nullptr;
    UnloadLevel* _onUnload = nullptr;
    std::vector<std::string> _textParams;
};

// Writes the interface's text beside it.
class UiTextLocalization final : public engine::Component {
public:
    void Refresh(const std::string& value);  // an empty text leaves the label as it is
    void Describe(engine::Fields& fields);

private:
    void Awake() override;
    TextCase _case = TextCase::None;
};

// The same for texts that may become empty.
class TextProLocalization final : public engine::Component {
public:
    void Refresh(const std::string& value);
    void Describe(engine::Fields& fields);

private:
    void OnEnable() override;
    TextCase _case = TextCase::None;
};

// A text in the world.
class TextMeshLocalization final : public engine::Component {
public:
    void Refresh(const std::string& value);
    void Describe(engine::Fields& fields);

private:
    void OnEnable() override;
    TextCase _case = TextCase::None;
};

}  // namespace framework
