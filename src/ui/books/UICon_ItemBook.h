// The book of items and the sets of a collection.
#pragma once

#include "ui/framework/UICon.h"

class ItemSujib;

class UICon_ItemBook : public UICon {
public:
    void SetDogamList(int iDogamIndex);                        // that entry was registered
    void AllRegistUpdateUI(const List<int>& List_RegistIndex); // all of these were
    void TabBadgeSet();
    void Reflesh(bool NeedTabBadge); // its list
    void ClickInnerCon(int page);

    Ref<::ItemSujib> ItemSujib;
    int itemBookType = 0; // the page that is shown
    int PreviousUIState_Sujib = -1, PreviousUIState_DogamSubTab = -1; // where it goes on; -1 at the start
};

// Its page of sets.
class ItemSujib : public Component {
public:
    void Reflesh();           // its list
    void ClickSubTab(int tab);
    void SuJibRegistResult(); // the place that waits was filled
    void AllSujibRegist(int iSujibIndex, const List<int>& List_Regist);
    void ProgressUpdate();
    void AllStat_Setting();
};
