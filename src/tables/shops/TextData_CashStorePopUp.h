// The pictures that advertise goods when the cash shop opens, until the player hides them for the day.
#pragma once

#include "engine/Containers.h"
#include "engine/DateTime.h"

class _TextData_CashStorePopUp {
public:
    int iIndex = 0, iPageIndex = 0;
    std::string ImageName;
    int iCashIndex = 0; // what its button leads to; 0 for nothing
};

class TextData_CashStorePopUp {
public:
    bool ReadTextData(std::string_view text);
    bool IsDue() const; // the time for which it was hidden is over
    void SaveHidePopup();
    void InitHidePopup() { SetNextPopupTime({}); }
    DateTime NextPopupTime() const; // local time; it doesn't open before
    void SetNextPopupTime(DateTime time);

    Dictionary<int, _TextData_CashStorePopUp*> m_dict_popup;
    List<_TextData_CashStorePopUp*> m_list_popup; // in the order of the pages
};
