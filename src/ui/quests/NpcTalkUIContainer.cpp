/*
 * Registers the talk box as a component with its field _SaveModeRectTr.
 */
#include "ui/quests/NpcTalkUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"

COMPONENT(NpcTalkUIContainer, Component, FIELDS(_SaveModeRectTr), ACTIONS())
