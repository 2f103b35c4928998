/*
 * Registers PlainWindow as a component on top of UICon, with no fields or actions.
 */
#include "ui/framework/PlainWindowsFixture.h"

#include "engine/ClassInfo.h"

COMPONENT(PlainWindow, UICon, FIELDS(), ACTIONS())
