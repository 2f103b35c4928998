// What taking an item apart may yield.
#pragma once

class _TextData_ItemInfo_New;

void ShowScrapYield(const _TextData_ItemInfo_New& item); // opens the window that tells it
