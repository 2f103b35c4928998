// An NPC beside the window that it has opened: its moving portrait, and what it says.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class Component;
class RectTransform;
class SceneObject;
class Skeleton;

// The portraits of one window. Each is made when it is first wanted, and kept.
class NpcPortraits {
public:
    // Fades it in instead of the one that stood there; none when there is no such art.
    Ref<Skeleton> Show(Component& window, const std::string& art, const Ref<RectTransform>& place);
    void Hide();

private:
    Dictionary<std::string, Ref<SceneObject>> made;
    RunningRoutine fading;
};

// Small moves of a portrait at rest, a second after each other or after a pause, until it is stopped.
Routine MoveNowAndThen(Ref<Skeleton> portrait);

void SayWelcome(int npcIndex);
void SayFarewell(int npcIndex);
