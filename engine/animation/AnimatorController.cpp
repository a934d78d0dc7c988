/*
 * Builds an animation controller from its text and the texts that text uses, and keeps what was
 * found for each name for the rest of the run. Get looks a name up under a lock and constructs the
 * controller on first request; the constructor leaves the work to a Reader, which gathers the
 * texts and then builds from them. Parameters come first, then clips, then layers, since
 * conditions and states refer to parameters by index and to clips by name. An unknown parameter,
 * clip or target state is logged and left out, and reading goes on.
 */
#include "engine/animation/AnimatorController.h"

#include "engine/core/Log.h"
#include "engine/core/OrderedMap.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/shapes/Recipe.h"
#include "engine/shapes/Workshop.h"

#include <algorithm>
#include <map>
#include <mutex>

namespace engine {

using Controller = AnimatorController;

namespace {

// Each member of a record, by name.
template <class F>
void Each(const Recipe& record, F use) {
    for (auto& [name, member] : record.Members()) use(name, record[name]);
}

}  // namespace

// A controller that uses others lays its own text over theirs: a state, clip or parameter of the same name is replaced.
struct AnimatorController::Reader {
    Reader(Controller& controller, const std::string& name) : made(controller), place(name) {}

    // Goes depth first, so used texts land in `texts` ahead of the one that uses them, and
    // whatever comes later wins. If A uses B and C, and B uses D, the order is D, B, C, A. Log
    // lines name the outermost controller even for a mistake in a used text, as `place` stays the
    // same throughout.
    void Read(const std::string& text) {
        Recipe recipe = Recipe::Parse(text, place);
        for (const std::string& base : recipe["use"].Texts())
            if (auto below = workshop::Read("animators", base))
                Read(*below);
            else
                Complain("no animator \"" + base + "\"");
        texts.push_back(std::move(recipe));
    }
    void Complain(const std::string& what) { LogWarning(place + ": " + what); }

    // Needs all texts gathered. Where a single value is wanted, such as the figure, the last text
    // that has it decides.
    void Build() {
        for (const Recipe& text : texts)
            if (text["figure"]) made.Figure = text["figure"].String();
        // Must come before any clip is read, because FindClip falls back on these motions and
        // hands them to Clip::Read.
        motions = made.Figure.empty() ? nullptr : Motions::Get(made.Figure);
        for (const Recipe& text : texts)
            Each(text["parameters"], [&](auto& name, auto& kind) { AddParameter(name, kind.String()); });
        for (const Recipe& text : texts) Each(text["clips"], [&](auto& name, auto& clip) { clipTexts[name] = &clip; });
        // Reads the listed clips even if no state uses them, so a ClipPlayer can play them. States
        // may add more from the figure's motions, which is why Clips is filled only after the
        // layers.
        for (auto& [name, text] : clipTexts) FindClip(name);

        std::size_t layers = 0;
        // Layers are matched by position, not by name: texts with one and three layers give three,
        // the first of them merged from both.
        for (const Recipe& text : texts) layers = std::max(layers, text["layers"].Size());
        for (std::size_t i = 0; i < layers; ++i) made.Layers.push_back(ReadLayer(i));
        for (auto& clip : made.Plays) made.Clips.push_back({clip->Name, clip->Seconds});
        // Where texts overlap, a replaced state or clip is rightly never read, so only a lone text
        // is asked for unread members.
        if (texts.size() == 1) texts[0].ReportUnread(place);
    }

private:
    // The text is a kind and an optional start. "float 1.5" starts at 1.5, "bool true" at 1, and
    // "float moving" at 0 with the animator supplying the value. An unknown kind stays Float.
    void AddParameter(const std::string& name, const std::string& text) {
        const std::vector<std::string> words = Split(text, " ");
        static constexpr std::pair<std::string_view, Kind> kinds[] = {
            {"bool", Kind::Bool}, {"int", Kind::Int}, {"float", Kind::Float}, {"trigger", Kind::Trigger}};
        Parameter parameter{name};
        for (auto& [word, kind] : kinds)
            if (words[0] == word) parameter.Is = kind;
        static constexpr std::pair<std::string_view, Measure> measures[] = {
            {"moving", Measure::Moving}, {"turning", Measure::Turning}, {"sinking", Measure::Sinking}};
        if (words.size() > 1 && !Parse(words[1], parameter.Start)) {
            parameter.Start = words[1] == "true";
            for (auto& [word, measure] : measures)
                if (words[1] == word) parameter.Tells = measure;
        }
        // A replaced parameter keeps its index but nothing else: kind, start and measure all come
        // from the later text.
        const int known = made.Find(parameter.Id);
        if (known < 0)
            made.Parameters.push_back(parameter);
        else
            made.Parameters[known] = parameter;
    }
    // Gives -1 both for an empty name, which means that nothing was asked for and isn't logged,
    // and for an unknown one, which is.
    int Named(const std::string& parameter) {
        const int found = made.Find(parameter);
        if (found < 0 && !parameter.empty()) Complain("no parameter \"" + parameter + "\"");
        return found;
    }

    // Looks among the clips already made first, so states that name the same clip share one
    // object. After that the text's own clip goes before a motion of the same name.
    std::shared_ptr<const Clip> FindClip(const std::string& name) {
        for (auto& clip : made.Plays)
            if (clip->Name == name) return clip;
        std::shared_ptr<const Clip> clip;
        if (const auto text = clipTexts.find(name); text != clipTexts.end())
            clip = Clip::Read(name, *text->second, motions.get());
        else if (auto motion = motions ? motions->Find(name) : nullptr)
            clip = Clip::Of(name, motion);
        if (!clip) return Complain("no clip \"" + name + "\""), nullptr;
        made.Plays.push_back(clip);
        return clip;
    }

    // "Walk & !Run & Tool = 3 & VelY > 0.1"
    std::vector<Condition> ReadConditions(const std::string& text) {
        std::vector<Condition> conditions;
        if (text.empty()) return conditions;
        // The longer signs must stand first: if "=" were tried before "<=", "Speed <= 2" would be
        // cut into "Speed <" and "2".
        static constexpr std::pair<std::string_view, Condition::Test> tests[] = {
            {"!=", Condition::Unequal}, {"<=", Condition::AtMost}, {">=", Condition::AtLeast},
            {"=", Condition::Equal},    {"<", Condition::Less},    {">", Condition::Greater}};
        for (const std::string& part : Split(text, "&")) {
            std::string_view name = Trim(part);
            Condition condition;
            if (name.starts_with('!')) condition.Must = Condition::Off, name = Trim(name.substr(1));
            for (auto& [sign, test] : tests)
                if (const auto at = name.find(sign); at != name.npos) {
                    // The value is taken before `name` is shortened, since both are cut from the
                    // same view. "Tool = 3" gives the value 3 and then the name "Tool".
                    Parse(Trim(name.substr(at + sign.size())), condition.Value);
                    condition.Must = test, name = Trim(name.substr(0, at));
                    break;
                }
            condition.Parameter = Named(std::string(name));
            // Only valid indices are kept, because ReadTransitions uses them on Parameters without
            // a check.
            if (condition.Parameter >= 0) conditions.push_back(condition);
        }
        return conditions;
    }
    // Targets and sources become indices into layer.States, so every state must have its Id and
    // tags before the first call.
    std::vector<Transition> ReadTransitions(const Recipe& list, const Layer& layer, bool fromAny) {
        std::vector<Transition> transitions;
        for (std::size_t i = 0; i < list.Size(); ++i) {
            const Recipe& text = list[i];
            Transition transition;
            transition.To = layer.Find(text["to"].String());
            if (transition.To < 0) {
                Complain("no state \"" + text["to"].String() + "\"");
                continue;
            }
            transition.If = ReadConditions(text["if"].String());
            // Without conditions a transition waits for the end of the pass (1); with conditions
            // it may happen at any time (-1), unless "at" says otherwise.
            transition.At = text["at"].Float(transition.If.empty() ? 1 : -1);
            transition.Blend = text["blend"].Float(blend);
            for (const std::string& name : text["clear"].Texts())
                if (const int parameter = Named(name); parameter >= 0) transition.Clear.push_back(parameter);
            // A tag can stand for several states, so the search doesn't stop at the first: if
            // states 0 and 2 carry the tag, From receives 0 and 2.
            for (const std::string& from : list[i]["from"].Texts())  // names or tags
                for (std::size_t s = 0; s < layer.States.size(); ++s) {
                    const State& state = layer.States[s];
                    if (state.Id == from || std::count(state.Tags.begin(), state.Tags.end(), AnimatorId(from)))
                        transition.From.push_back(static_cast<int>(s));
                }
            // From any state a switch that stays on leads to its state once, a trigger each time.
            transition.Again = !fromAny || !transition.Clear.empty() ||
                               std::any_of(transition.If.begin(), transition.If.end(), [&](const Condition& condition) {
                                   return made.Parameters[condition.Parameter].Is == Kind::Trigger;
                               });
            transitions.push_back(std::move(transition));
        }
        return transitions;
    }

    // Merges the layer at this index from all texts, then reads its states. Passing the present
    // value as the default lets a text that leaves a member out keep what the texts below it said.
    // Bones, "start" and "any" are replaced as a whole, not joined.
    Layer ReadLayer(std::size_t index) {
        Layer layer;
        OrderedMap<std::string, const Recipe*> states;
        const Recipe *start = nullptr, *any = nullptr;
        for (const Recipe& text : texts) {
            const Recipe& part = text["layers"][index];
            layer.Name = part["name"].String(layer.Name);
            layer.Weight = part["weight"].Float(layer.Weight);
            layer.Adds = part["adds"].Bool(layer.Adds);
            if (part["bones"]) layer.Bones = part["bones"].Texts();
            if (part["start"]) start = &part["start"];
            if (part["any"]) any = &part["any"];
            if (text["blend"]) blend = text["blend"].Float();
            Each(part["states"], [&](auto& name, auto& state) { states[name] = &state; });
        }
        // A first pass names and tags all states, so that a transition can lead to one that stands
        // further down.
        for (auto& [name, text] : states) {
            layer.States.emplace_back().Id = name;
            for (const std::string& tag : (*text)["tags"].Texts()) layer.States.back().Tags.push_back(tag);
        }
        // Each layer thus has at least one state, and a Start of 0 is a valid index.
        if (layer.States.empty()) layer.States.emplace_back().Id = "New State";
        std::size_t next = 0;
        // Walks the map in the same order as the pass above, which is what pairs each text with
        // its state. ReadState must not add states, as it holds a reference into the vector.
        for (auto& [name, text] : states) ReadState(*text, layer, layer.States[next++]);
        if (any) layer.Any = ReadTransitions(*any, layer, true);
        // An unknown start state gives -1, which becomes 0, the first state.
        if (start) layer.Start = std::max(0, layer.Find(start->String()));
        return layer;
    }

    // With "mix" the clips are placed by up to two parameters; otherwise "clip" names them and
    // "pick" the parameter that chooses.
    void ReadState(const Recipe& text, const Layer& layer, State& state) {
        const Recipe& mix = text["mix"];
        if (mix) {
            const std::vector<std::string> by = mix["by"].Texts();
            for (std::size_t i = 0; i < 2 && i < by.size(); ++i) state.MixBy[i] = Named(by[i]);
            state.Pace = mix["pace"].Float();
            const Recipe& list = mix["clips"];
            // An entry is a clip's name and its place in the mix: ["Walk", 0, 1.5] puts Walk at
            // (0, 1.5).
            for (std::size_t i = 0; i < list.Size(); ++i)
                if (auto clip = FindClip(list[i][0].String()))
                    state.Clips.push_back({clip, {list[i][1].Float(), list[i][2].Float()}});
        } else {
            // One, several picked by their place in the list, or by a number of their own: { "-1": "Fists", "7":
            // "Pistol" }.
            for (const std::string& name : text["clip"].Texts())
                if (auto clip = FindClip(name))
                    state.Clips.push_back({clip, {static_cast<float>(state.Clips.size()), 0}});
            Each(text["clip"], [&](auto& number, auto& name) {
                if (auto clip = FindClip(name.String())) {
                    state.Clips.push_back({clip, {}});
                    Parse(number, state.Clips.back().Where.x);
                }
            });
            state.PickBy = Named(text["pick"].String());
        }
        state.Seconds = text["seconds"].Float();
        // 0 means as long as the clip, which says nothing without one, so such a state lasts half
        // a second.
        if (state.Clips.empty() && state.Seconds <= 0) state.Seconds = 0.5f;
        state.Speed = text["speed"].Float(1);
        state.SpeedBy = Named(text["speedBy"].String());
        if (text["behaviour"]) state.Behaviour = FindComponentType(text["behaviour"].String());
        state.Events = ReadEvents(text["events"]);
        state.Next = ReadTransitions(text["next"], layer, false);

        if (const Recipe& move = text["move"]) {
            Move& body = state.Body;
            body.Any = true;
            // A list holds keys over time; a plain number becomes a single key at 0.
            auto speed = [](const Recipe& number, float otherwise) {
                if (number.IsList()) return KeyedValue(number);
                KeyedValue constant;
                constant.Set({0, {number.Float(otherwise), 0, 0, 0}, {}});
                return constant;
            };
            // Both parameters are read before the speeds because they decide the defaults: with
            // "aheadBy" alone the share is 1 and the parameter counts in full, with neither the
            // speed is 0.
            body.AheadBy = Named(move["aheadBy"].String());
            body.SpinBy = Named(move["spinBy"].String());
            body.Ahead = speed(move["ahead"], body.AheadBy < 0 ? 0 : 1);
            body.Spin = speed(move["spin"], body.SpinBy < 0 ? 0 : 1);
            body.TurnTo = Named(move["turnTo"].String());
            body.Leap = move["leap"].Float();
            body.LeapTo = Named(move["leapTo"].String());
            body.Within = move["within"].Pair({0, 1});
        }
    }

    Controller& made;
    // Refers to the constructor's argument, so a Reader must not outlive that call.
    const std::string& place;
    std::vector<Recipe> texts;  // the most basic first
    std::shared_ptr<Motions> motions;
    // Points into `texts`, which must not change once Build has begun.
    OrderedMap<std::string, const Recipe*> clipTexts;
    // The blend for transitions that name none. ReadLayer sets it before it reads any state.
    float blend = 0;
};

std::shared_ptr<const AnimatorController> AnimatorController::Get(const std::string& name) {
    static std::mutex mutex;
    // Content never changes in a run, and threads read it until its very end.
    static auto& known = *new std::map<std::string, std::shared_ptr<const AnimatorController>>;
    // Held while the controller is built, so two threads that want the same name build it once.
    // The mutex isn't recursive, so building must not call Get; Reader fetches used texts through
    // workshop::Read.
    const std::lock_guard lock(mutex);
    // The empty entry stays when no text is found, so an absent name is looked for and logged only
    // once.
    auto [place, fresh] = known.try_emplace(name);
    if (fresh) {
        if (auto text = workshop::Read("animators", name))
            place->second = std::make_shared<AnimatorController>(*text, "animators/" + name);
        else
            LogWarning("no animator \"" + name + "\"");
    }
    return place->second;
}

// Reads the text it is given; `name` serves only for messages. The texts under "use" still come
// from the workshop.
AnimatorController::AnimatorController(const std::string& text, const std::string& name) {
    Reader reader(*this, name);
    reader.Read(text);
    reader.Build();
}

int AnimatorController::Find(AnimatorId parameter) const {
    for (std::size_t i = 0; i < Parameters.size(); ++i)
        if (Parameters[i].Id == parameter) return static_cast<int>(i);
    return -1;
}

int AnimatorController::Layer::Find(AnimatorId state) const {
    for (std::size_t i = 0; i < States.size(); ++i)
        if (States[i].Id == state) return static_cast<int>(i);
    return -1;
}

}  // namespace engine
