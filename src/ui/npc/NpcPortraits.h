// The moving portrait of an NPC beside the window that he has opened, and his voice.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class Component;
class RectTransform;
class SceneObject;
class Skeleton;

// The portraits of one window. Each is made when it is needed for the first time, and then kept.
class NpcPortraits {
public:
    // Fades in the portrait, in place of the one before. Null if there are no pictures for it.
    // art: the name of its template
    Ref<Skeleton> Show(Component& window, const std::string& art, const Ref<RectTransform>& place);
    void Hide();

private:
    Dictionary<std::string, Ref<SceneObject>> made;
    RunningRoutine fading;
};

// Lets a portrait make small movements, with pauses in between, until the routine is stopped.
Routine MoveNowAndThen(Ref<Skeleton> portrait);

// One of the sentences that the NPC has for this, at random; many have none.
void SayWelcome(int npcIndex);
void SayFarewell(int npcIndex);
