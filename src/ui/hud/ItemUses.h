// Rules for using items that several windows need. Their source is screen/ItemActions.cpp.
#pragma once

class _TextData_ItemInfo_New;

bool IsUsedSeveralAtATime(const _TextData_ItemInfo_New& row); // whether one request can use several items of a stack
