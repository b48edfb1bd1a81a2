/*
 * Plays animation clips through layers of states that change by conditions on parameters. A
 * controller's JSON is compiled once into an AnimationGraph, in which names have become hashes and
 * indices; animators with that controller share it and keep their own parameter values and layer
 * times. In the Animators step of a frame, Advance visits the layers in order, and AdvanceLayer
 * takes due transitions, moves the time, applies the clips and then fires events. Ready has to
 * succeed before values_ or layers_ are used with a graph, because their indices fit one
 * controller only.
 */
#include "engine/motion/Animator.h"

#include <set>

#include "base/Log.h"
#include "engine/content/AssetStore.h"
#include "engine/scene/App.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Time.h"

namespace engine {
// A controller with its names looked up.
struct AnimationGraph {
    struct Parameter {
        int hash;
        float start;
        // A trigger goes back to 0 when a transition that asks for it is taken.
        bool trigger;
    };
    struct Condition {
        // Index into parameters, or -1 for an unknown name, which is then read as 0.
        int parameter;
        char compare;  // = ! < > and t: is true, f: is false
        float value;
    };
    struct Transition {
        int to;
        std::vector<Condition> when;
        // after counts in lengths of the state, and a negative one means no wait; blend is in the
        // seconds given to AdvanceLayer.
        float after, blend;
    };
    struct State {
        std::string name;
        int hash;
        Ref<AnimationClip> clip;
        float speed;
        int speedParameter;
        std::vector<Transition> next;

        // Stays above 0 because State divides by it. A state without a clip lasts 1 second at
        // normal pace.
        float Length() const { return clip ? std::max(clip->length, 1e-4f) : 1; }
        bool Loops() const { return clip && clip->loop; }
    };
    struct Layer {
        float weight;
        int start;
        std::vector<State> states;
        std::vector<Transition> any;
    };
    std::vector<Parameter> parameters;
    std::vector<Layer> layers;

    int Find(int hash) const {
        for (size_t i = 0; i < parameters.size(); i++)
            if (parameters[i].hash == hash) return int(i);
        return -1;
    }
};

int Animator::Hash(std::string_view name) {
    // 32-bit FNV-1a over the bytes of the name. A result of 0 is turned into 1, so no name hashes
    // to 0.
    uint32_t hash = 2166136261u;
    for (char letter : name) hash = (hash ^ uint8_t(letter)) * 16777619u;
    return hash ? int(hash) : 1;
}

// ---- The controller -----------------------------------------------------------------------------------------------

Ptr<AnimationClip> AnimationController::FindClip(const std::string& clipName) {
    // Looks among the clips already made, then in this controller's own JSON, then in the
    // controller it is like, and last among the shared assets. A clip from the JSON is made at its
    // first request and kept in made_.
    if (auto known = made_.Find(clipName)) return *known;
    for (auto& json : clips.Items()) {
        if (json["name"].Text() != clipName) continue;
        auto clip = Asset::Create<AnimationClip>();
        made_.Set(clipName, clip);
        clip->Fill(json);
        return clip;
    }
    if (like) return like->FindClip(clipName);
    return As<AnimationClip>(Templates::FindAsset(clipName, typeid(AnimationClip)));
}
void AnimationController::OnLoaded() {
    if (!like) return;
    // Taken over as a whole or not at all: a controller with one layer of its own gets none from
    // like. Clips are not copied, since FindClip asks like for them.
    if (parameters.Empty()) parameters = like->parameters;
    if (layers.Empty()) layers = like->layers;
}

void AnimationController::OnDestroyed() {
    // Clips found through like or Templates are not in made_ and are left alone.
    for (auto& [key, clip] : made_) Asset::Destroy(clip);
}

const AnimationGraph& AnimationController::Graph() {
    // Built at the first request and kept, so later changes to parameters or layers do not reach
    // it.
    if (graph_) return *graph_;
    graph_ = std::make_shared<AnimationGraph>();
    AnimationGraph& graph = *graph_;
    auto complain = [&](const std::string& what) { Log::Error("animations/" + name + ": " + what); };
    // Parameters come first because conditions and speeds look up their indices in the finished
    // list. One written as text is a trigger.
    for (auto& [key, value] : parameters.Members())
        graph.parameters.push_back(
            {Animator::Hash(key), value.IsBool() ? float(value.Bool()) : value.Float(), value.IsText()});

    auto condition = [&](const std::string& text) {
        AnimationGraph::Condition made{-1, 't', 0};
        // "speed>0.5" splits into speed, > and 0.5; "grounded" has no sign and asks for a value
        // other than 0; "!grounded" asks for 0.
        size_t sign = text.find_first_of("=<>");
        std::string parameter = Trim(text.substr(0, sign));
        if (StartsWith(parameter, "!")) {
            made.compare = 'f';
            parameter = Trim(parameter.substr(1));
        }
        if (sign != text.npos) {
            made.compare = text[sign];
            // In "mode!=2" the first sign found is the =, which leaves "mode!" on the left; the !
            // moves from the name into the comparison.
            if (EndsWith(parameter, "!")) {
                made.compare = '!';
                parameter = Trim(parameter.substr(0, parameter.size() - 1));
            }
            made.value = ParseFloat(text.substr(sign + 1)).value_or(0);
        }
        made.parameter = graph.Find(Animator::Hash(parameter));
        if (made.parameter < 0) complain("there is no parameter " + parameter);
        return made;
    };
    for (auto& layer : layers) {
        auto& into = graph.layers.emplace_back();
        into.weight = layer.weight;
        for (auto& state : layer.states) {
            std::string clip = state.clip.empty() ? state.name : state.clip;
            int speedParameter = state.speedParameter.empty() ? -1 : graph.Find(Animator::Hash(state.speedParameter));
            // One entry for each state in the same order, so an index from stateOf fits both
            // lists.
            into.states.push_back(
                {state.name, Animator::Hash(state.name), FindClip(clip), state.speed, speedParameter, {}});
        }
        auto stateOf = [&](const std::string& wanted) {
            int index = layer.states.FindIndex([&](auto& state) { return state.name == wanted; });
            if (index < 0) complain("there is no state " + wanted);
            return index;
        };
        auto transitions = [&](auto& list, std::vector<AnimationGraph::Transition>& made) {
            for (auto& transition : list) {
                AnimationGraph::Transition next{stateOf(transition.to), {}, transition.after, transition.blend};
                for (auto& text : transition.when) next.when.push_back(condition(text));
                // With neither a condition nor a wait it would be taken at once; this makes it
                // wait for the end of the state.
                if (next.when.empty() && next.after < 0) next.after = 1;
                if (next.to >= 0) made.push_back(std::move(next));
            }
        };
        // An unknown start gives -1, which falls back to the first state.
        into.start = layer.start.empty() ? 0 : std::max(stateOf(layer.start), 0);
        transitions(layer.any, into.any);
        for (int i = 0; i < layer.states.Count(); i++) transitions(layer.states[i].next, into.states[size_t(i)].next);
    }
    return graph;
}

// ---- The animator -------------------------------------------------------------------------------------------------

static std::vector<Animator*> animators;
AT_START {
    AssetStore::AddFolder(typeid(AnimationController), "animations");
    App::AddStep(FrameStep::Animators, [] {
        // By index and with the size read anew, because an animator's handlers may enable or
        // disable others meanwhile. Disabling leaves a null in place, so nothing shifts under the
        // loop; the nulls are removed afterwards.
        for (size_t i = 0; i < animators.size(); i++)
            if (Ptr<Animator> animator = animators[i])
                Guard("an animator",
                      [=] { animator->Advance(animator->unscaled ? Time::UnscaledDelta() : Time::Delta()); });
        std::erase(animators, nullptr);
    });
};

void Animator::OnCreated() { Ready(); }
void Animator::OnEnabled() { animators.push_back(this); }
void Animator::OnDisabled() { std::replace(animators.begin(), animators.end(), this, static_cast<Animator*>(nullptr)); }

void Animator::SetController(Ptr<AnimationController> other) {
    if (controller == other) return;
    controller = other;
    Ready();
}

bool Animator::Ready() {
    if (!controller) return false;
    // ready_ is the controller that values_ and layers_ were built for. When the controller field
    // has changed, both are rebuilt and the new one starts from its beginning.
    if (ready_ == controller) return true;
    ready_ = controller;
    Rebind();
    return true;
}

void Animator::Rebind() {
    if (!controller) return;
    ready_ = controller;
    auto& graph = controller->Graph();
    values_.clear();
    for (auto& parameter : graph.parameters) values_.push_back(parameter.start);
    layers_.resize(graph.layers.size());
    for (size_t i = 0; i < layers_.size(); i++) {
        layers_[i] = {};
        layers_[i].weight = graph.layers[i].weight;
        if (!graph.layers[i].states.empty()) layers_[i].state = graph.layers[i].start;
    }
}

void Animator::Set(int hash, float value, std::string_view name) {
    if (!Ready()) return;
    int index = controller->Graph().Find(hash);
    if (index >= 0) {
        values_[size_t(index)] = value;
        return;
    }
    // Remembers controller and hash, so a call made in each frame warns once.
    static std::set<std::pair<std::string, int>> missed;
    if (missed.emplace(controller->name, hash).second)
        Log::Warning("the animation controller " + controller->name + " has no parameter " +
                     (name.empty() ? ToText(hash) : std::string(name)));
}

float Animator::GetFloat(int hash) const {
    // Asks ready_ rather than controller, since values_ has the order of that graph. An unknown
    // parameter gives 0 without a warning.
    int index = ready_ ? ready_->Graph().Find(hash) : -1;
    return index < 0 ? 0 : values_[size_t(index)];
}

void Animator::Play(std::string_view state, int layer, float normalizedTime) {
    Enter(Hash(state), layer, 0, normalizedTime, state);
}
void Animator::Play(int hash, int layer, float normalizedTime) { Enter(hash, layer, 0, normalizedTime, {}); }

bool Animator::Enter(int hash, int layer, float blend, float normalizedTime, std::string_view name) {
    if (!Ready()) return false;
    bool found = false;
    auto& graph = controller->Graph();
    for (size_t i = 0; i < layers_.size(); i++) {
        // A negative layer means each layer that has the state.
        if (layer >= 0 && int(i) != layer) continue;
        auto& states = graph.layers[i].states;
        for (size_t state = 0; state < states.size(); state++) {
            if (states[state].hash != hash) continue;
            // Counted in lengths of the state: 0.5 in a clip of 2 seconds starts at 1 second. A
            // value that is not finite starts at 0.
            float time = std::isfinite(normalizedTime) ? normalizedTime * states[state].Length() : 0;
            Enter(layers_[i], int(state), blend, time);
            found = true;
            break;
        }
    }
    if (!found)
        Log::Warning("the animation controller " + controller->name + " has no state " +
                     (name.empty() ? ToText(hash) : std::string(name)));
    return found;
}

void Animator::Enter(Layer& layer, int state, float blend, float time) {
    // The old state and its time are saved before they are overwritten below. If a blend is still
    // running, its older source is dropped and the new blend starts from the current state.
    layer.from = blend > 0 ? layer.state : -1;
    layer.fromTime = layer.time;
    layer.blend = blend;
    layer.blended = 0;
    layer.state = state;
    layer.time = time;
    // Makes AdvanceLayer begin the span for events at -1, so that time 0 lies inside it.
    layer.fresh = time == 0;
    layer.over = false;
}

bool Animator::TakeTransition(int index) {
    auto& graph = controller->Graph();
    auto& layer = layers_[size_t(index)];
    auto& state = graph.layers[size_t(index)].states[size_t(layer.state)];
    auto look = [&](const std::vector<AnimationGraph::Transition>& transitions, bool any) {
        for (auto& transition : transitions) {
            // The time of a looping state is not wrapped, so a wait of 0.75 in a clip of 2 seconds
            // holds from 1.5 seconds on, in later rounds too.
            if (transition.after >= 0 && layer.time < transition.after * state.Length()) continue;
            bool holds = true, triggered = false;
            for (auto& condition : transition.when) {
                float value = condition.parameter < 0 ? 0 : values_[size_t(condition.parameter)];
                switch (condition.compare) {
                    case 't':
                        holds &= value != 0;
                        break;
                    case 'f':
                        holds &= value == 0;
                        break;
                    case '=':
                        holds &= value == condition.value;
                        break;
                    case '!':
                        holds &= value != condition.value;
                        break;
                    case '<':
                        holds &= value < condition.value;
                        break;
                    default:
                        holds &= value > condition.value;
                }
                triggered |= condition.parameter >= 0 && graph.parameters[size_t(condition.parameter)].trigger;
            }
            // From every state: not into itself again and again, unless it is called for anew.
            if (!holds || (any && transition.to == layer.state && !triggered)) continue;
            // Triggers are used up here, after the whole transition held. One whose other
            // conditions fail stays set for a later frame.
            for (auto& condition : transition.when)
                if (condition.parameter >= 0 && graph.parameters[size_t(condition.parameter)].trigger)
                    values_[size_t(condition.parameter)] = 0;
            Enter(layer, transition.to, transition.blend);
            return true;
        }
        return false;
    };
    // Transitions from any state go before those of the current one, and within a list the first
    // that holds wins.
    return look(graph.layers[size_t(index)].any, true) || look(state.next, false);
}

void Animator::AdvanceLayer(int index, float seconds) {
    // Handlers run by the events below may destroy this animator; self is tested before a member
    // is touched after them.
    Ref<Animator> self = this;
    Ref<AnimationController> now = controller;
    // Several changes can happen in one frame, but at most four, so states whose conditions lead
    // round in a circle cannot hang it.
    for (int hops = 0; hops < 4 && TakeTransition(index); hops++) {
    }
    auto& layer = layers_[size_t(index)];
    auto& states = now->Graph().layers[size_t(index)].states;
    auto& state = states[size_t(layer.state)];
    float pace = state.speed * (state.speedParameter < 0 ? 1 : values_[size_t(state.speedParameter)]);
    float before = layer.fresh ? -1 : layer.time;
    float step = seconds * pace;
    layer.time += step;
    // True once for each entry into a state that does not loop: at length 2, a step from 1.9 to
    // 2.1 shows time 2 and counts as over; the next frame finds layer.over set.
    bool over = !state.Loops() && layer.time >= state.Length() && !layer.over;
    if (over) layer.over = true;
    float shown = state.Loops() ? layer.time : std::min(layer.time, state.Length());
    float weight = layer.weight;
    if (layer.from >= 0) {
        layer.blended += seconds;
        layer.fromTime += seconds;
        auto& from = states[size_t(layer.from)];
        if (layer.blended >= layer.blend)
            layer.from = -1;
        else if (from.clip) {
            // The old state goes first with the layer's weight and the new one on top with its
            // share: 0.1 seconds into a blend of 0.4 that share is 0.25.
            from.clip->Apply(Object(), from.Loops() ? layer.fromTime : std::min(layer.fromTime, from.Length()), weight);
            weight *= layer.blended / layer.blend;
        }
    }
    if (state.clip) state.clip->Apply(Object(), shown, weight);
    if (step == 0) return;  // only shown, for scrubbing
    layer.fresh = false;
    // The layer is not used after this call, as a handler may have rebuilt layers_.
    if (Ref<AnimationClip> clip = state.clip) clip->Fire(Object(), before, shown);
    if (over && self) ended.Run();
}

void Animator::Advance(float seconds) {
    if (!Ready()) return;
    Ref<Animator> self = this;
    // self is tested before the size is read, since a handler in the layer before may have
    // destroyed the animator.
    for (int i = 0; self && i < int(layers_.size()); i++)
        if (layers_[size_t(i)].state >= 0) AdvanceLayer(i, seconds * speed);
}

Animator::Current Animator::State(int layer) const {
    if (!ready_ || layer < 0 || layer >= int(layers_.size()) || layers_[size_t(layer)].state < 0) return {};
    auto& now = layers_[size_t(layer)];
    auto& state = ready_->Graph().layers[size_t(layer)].states[size_t(now.state)];
    float pace =
        std::fabs(state.speed * (state.speedParameter < 0 ? 1 : values_[size_t(state.speedParameter)]) * speed);
    // The length is in seconds at the present pace: 2 seconds at double speed are 1. A pace of 0
    // gives the plain length instead of a division by zero. The normalized time is not wrapped, so
    // 3 seconds into a clip of 2 is 1.5.
    return {state.name, state.hash, pace > 0 ? state.Length() / pace : state.Length(), now.time / state.Length(),
            state.Loops()};
}

bool Animator::IsBlending(int layer) const {
    // from is set by an Enter with a blend above 0 and goes back to -1 when the blend is complete.
    return layer >= 0 && layer < int(layers_.size()) && layers_[size_t(layer)].from >= 0;
}
}  // namespace engine

using namespace engine;
FIELDS(AnimationTransition, to, when, after, blend)
FIELDS(AnimationState, name, clip, speed, speedParameter, next)
FIELDS(AnimationLayer, name, weight, start, states, any)
FIELDS(AnimationController, BASE(DataAsset), like, parameters, layers, clips)
FIELDS(Animator, BASE(Component), controller, speed, unscaled, ended)
