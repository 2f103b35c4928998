// Asks whether to keep several drawn pieces together, and lists them.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"

class InfinitScroll;
class Text;
struct Color;
enum class ConfirmType : int32_t;

class Listitem_RegistListName : public ListItem {
public:
    void SetName(const std::string& name, int grade);

    Ref<Text> _Text_Name;
};

class UICon_Confirm_EntireRegist : public NoticeDialog {
public:
    void ConfirmWin(Delegate_ConfirmReceive_EntireRegist dele, const List<int>& idList, ConfirmType confirmType,
                    const QuestionTexts& texts);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void Click_LeftBtn();
    void Click_RightBtn();
    void Close() override; // closing the window means "no"

    Ref<SceneObject> Obj_ScrollRoot;
    Ref<InfinitScroll> _Scroll;

private:
    ConfirmType _ConfirmType{};
    List<int> _List_TargetRedrawIds; // the numbers of the entries in the list of redraws
};
