// How the lists of older windows show an item of the table.
#pragma once

#include "engine/Ref.h"

class ItemIcon;
class Text;
class _TextData_ItemInfo_New;

std::string NameWithStep(const _TextData_ItemInfo_New& row, int step); // "+3 환도"; only equipment has steps
void ShowItemName(const Ref<Text>& label, const _TextData_ItemInfo_New& row, int step = 0); // in its rank's colour
void ShowItemIcon(const Ref<ItemIcon>& icon, int index, int stepOrCount); // with its class; icon may be null
// The item's explanation, then own (lines that the window adds), its stats under effectCaption, and who can use it.
// between: what parts them; the item's own details have room for an empty line.
std::string DescribeItem(const _TextData_ItemInfo_New& row, int step, const std::string& own,
                         const std::string& effectCaption, const char* between = "\n");
