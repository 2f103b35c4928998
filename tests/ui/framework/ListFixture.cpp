/*
 * Registers the row and the window that tests of lists use.
 */
#include "ui/framework/ListFixture.h"

#include "engine/ClassInfo.h"

COMPONENT(TestRow, ListItem, FIELDS(Text_Name), ACTIONS())
COMPONENT(TestListWindow, UICon, FIELDS(), ACTIONS())
