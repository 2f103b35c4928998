/*
 * Makes QuestLock known as a component, with Until as its one listed field.
 */
#include "ui/hud/QuestLock.h"

COMPONENT(QuestLock, Component, FIELDS(Until), ACTIONS())
