/*
 * Connects code that raises an event with reactions set up in content, through a channel that both
 * sides point to. A listener component registers with its channel when enabled and leaves it when
 * disabled. In between, Raise calls its OnEventRaised, which passes the value on to Response. The
 * channel and listener pairs differ only in what they carry: text, nothing, an integer or a float.
 */
#pragma once
#include "engine/content/DataAsset.h"
#include "game/Game.h"

class GameEventListenerString;
class GameEventListenerVoid;
class GameEventListenerInt;
class GameEventListenerFloat;

// A channel is an asset that outlives every scene. Any code raises it; content attaches reactions to it with listener
// components. Whoever registered last is called first.
template <class Listener, class... Args>
class EventChannel : public engine::DataAsset {
public:
    void Raise(Args... value) {
        // Walks a copy, because a response may enable or disable listeners during the loop. One
        // that joins meanwhile waits for the next raise; one that leaves is skipped by the check
        // against the live list.
        auto called = listeners;
        for (int i = called.Count() - 1; i >= 0; i--)
            if (called[i] && listeners.Contains(called[i])) called[i]->OnEventRaised(value...);
    }
    // Does not look for duplicates: a listener added twice is called twice per raise.
    void RegisterListener(Ptr<Listener> listener) { listeners.Add(listener); }
    void UnregisterListener(Ptr<Listener> listener) { listeners.Remove(listener); }

    List<Ref<Listener>> listeners;
};

class GameEventString : public EventChannel<GameEventListenerString, const std::string&> {};
class GameEventVoid : public EventChannel<GameEventListenerVoid> {};
class GameEventInteger : public EventChannel<GameEventListenerInt, int> {};
class GameEventFloat : public EventChannel<GameEventListenerFloat, float> {};

using GameStringEvent = engine::WidgetEvent<std::string>;
using GameIntEvent = engine::WidgetEvent<int>;
using GameFloatEvent = engine::WidgetEvent<float>;

// Runs its response when its channel is raised, for as long as it is enabled.
template <class Self, class Channel, class ResponseEvent, class... Args>
class EventChannelListener : public Component {
public:
    Ref<Channel> Event;
    ResponseEvent Response;

    void OnEventRaised(Args... value) { Response.Raise(value...); }
    void OnEnabled() override {
        if (Event) Event->RegisterListener(static_cast<Self*>(this));
    }
    void OnDisabled() override {
        // Event must stay the same while the component is enabled; otherwise this leaves the new
        // channel and the listener stays registered with the old one.
        if (Event) Event->UnregisterListener(static_cast<Self*>(this));
    }
};

class GameEventListenerString
    : public EventChannelListener<GameEventListenerString, GameEventString, GameStringEvent, const std::string&> {};
class GameEventListenerVoid : public EventChannelListener<GameEventListenerVoid, GameEventVoid, engine::WidgetEvent<>> {
};
class GameEventListenerInt : public EventChannelListener<GameEventListenerInt, GameEventInteger, GameIntEvent, int> {};
class GameEventListenerFloat
    : public EventChannelListener<GameEventListenerFloat, GameEventFloat, GameFloatEvent, float> {};
