/*
 * Splits a call written as text into operation and argument, runs it by name on its object, and
 * reads and writes it as a field of a template.
 */
#include "engine/scene/Action.h"

namespace engine {

Action::Action(SceneObject* on, const std::string& call) : _on(on), _operation(call.substr(0, call.find('('))) {
    // "OpenTo(45)" gives "OpenTo" and "45"; a call without a bracket leaves the argument empty.
    if (_operation.size() < call.size())
        _argument = call.substr(_operation.size() + 1, call.rfind(')') - _operation.size() - 1);
}

void Action::Run() const {
    if (_on) _on->Call(_operation, _argument);
}

class Action::Field final : public SceneReference {
public:
    explicit Field(Action& action) : _action(action) {}
    Referent Get() const override {
        return {.object = _action._on.Get(), .text = _action._operation + "(" + _action._argument + ")"};
    }
    void Set(const Referent& referent) override { _action = Action(referent.object, referent.text); }
    bool Read(const std::string& text, SceneObject& from) override {
        _action = {};
        if (text.empty()) return true;
        // Looks for the colon only before the bracket, so one inside the argument, as in
        // "Main/Door:Say(a:b)", stays with it.
        const auto colon = text.rfind(':', text.find('('));
        SceneObject* on = colon == text.npos ? &from : ObjectAt(text.substr(0, colon), from);
        if (on) _action = Action(on, text.substr(colon + 1));
        return on;
    }

private:
    Action& _action;
};

void DescribeReference(Fields& fields, Action& action) {
    Action::Field field(action);
    fields.Refer(field);
}

}  // namespace engine
