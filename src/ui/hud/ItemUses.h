// Rules about using items that more than one window asks for. They stand in screen/ItemActions.cpp.
#pragma once

class _TextData_ItemInfo_New;

bool IsUsedSeveralAtATime(const _TextData_ItemInfo_New& row); // a stack can be used with one request
