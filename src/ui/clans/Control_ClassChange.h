// Gives a member of the clan another rank. The clan's level limits how many vice-masters and elders it can have.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class Text;

class ListItem_Munpa_ClassChange : public ListItem {
public:
    void ClickListItem();

    Ref<Text> Text_Name, Text_Cnt;
    MunpaMemberClass Class{};
};

class Control_ClassChange : public UICon {
public:
    using UICon::Open;
    void Open(uint32_t unique); // unique: the member
    void ClickClass(const ::ListItem_Munpa_ClassChange& listItem);
    void ClickConfirm(); // gives him the chosen rank; asks first if it is one of the two highest

    List<Ref<::ListItem_Munpa_ClassChange>> ListItem_Munpa_ClassChange; // from the highest rank down
    Ref<SceneObject> Image_Selected;
    Ref<Image> Button_Confirm;
    Ref<Text> Text_Member;

private:
    struct Places {
        int Taken, Most;
        bool AreFull() const { return Taken >= Most; }
    };
    void CountRanks();
    std::optional<Places> PlacesOf(MunpaMemberClass rank) const; // empty for ranks without a limit
    void ShowRanks();
    void Ask(const char* title, const char* question, const char* place);
    void Change();

    int viceCnt = 0, elderCnt = 0;       // how many vice-masters and elders there were when the dialog opened
    int viceMaxCnt = 0, elderMaxCnt = 0; // and how many the clan can have
    uint32_t ui32TempUnique = 0;         // the member who gets another rank
    MunpaMemberClass ChangeClass{};      // the chosen rank
};
