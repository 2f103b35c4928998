// The pictures that advertise goods when the cash shop opens, until the player hides them for the day.
#pragma once

#include "engine/Containers.h"
#include "engine/DateTime.h"

class _TextData_CashStorePopUp {
public:
    int iIndex = 0, iPageIndex = 0;
    std::string ImageName;
    int iCashIndex = 0; // the goods that its button shows; 0: it has none
};

class TextData_CashStorePopUp {
public:
    bool ReadTextData(std::string_view text);
    bool IsDue() const; // whether they may open: the time for which the player hid them is over
    void SaveHidePopup();
    void InitHidePopup() { SetNextPopupTime({}); }
    DateTime NextPopupTime() const; // in local time; they don't open before it
    void SetNextPopupTime(DateTime time);

    Dictionary<int, _TextData_CashStorePopUp*> m_dict_popup;
    List<_TextData_CashStorePopUp*> m_list_popup; // sorted by page
};
