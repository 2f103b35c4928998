/*
 * Registers the older window's components without fields or actions, since they have no behaviour.
 */
#include "ui/clans/OlderClanParts.h"

COMPONENT(MunpaBuffUICon, Component, FIELDS(), ACTIONS())
COMPONENT(MunpaMarkSelectContainer, Component, FIELDS(), ACTIONS())
COMPONENT(MunpaQuest, Component, FIELDS(), ACTIONS())
COMPONENT(MunpaUIContainer, Component, FIELDS(), ACTIONS())
