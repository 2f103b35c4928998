// The list of mercenaries at one castle, in the older window. It shows the army of the player's clan, the army that he
// has joined, or what each soldier got as a reward. Two panels share it.
#pragma once

#include "ui/framework/ButtonLook.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class Text;
class _TextData_CastleInfo;
struct class_CastleInfo;
struct class_MercenaryList;

// The lists of volunteers in the older castle window: armies to join, those who want to join, and rewards.
enum class enum_MercenaryListType : int32_t { Recruit = 0, Volunteer = 1, Reward = 2 };

class ListItem_Mercenary : public ListItem {
public:
    void ClickListItem() override;

    Ref<Text> Text_Rank, Text_Level, Text_Name, Text_Contribution, Text_Btn, Text_Reward_Dia, Text_Reward_Coin;
    Ref<Image> Image_Job, Button_Type1;
    Ref<SceneObject> GainInfoCon, OwnGround;
    uint32_t uCUnique = 0;
};

// What the bar below the list says.
struct ArmyBar {
    int BountyDia = 0, BountyCoin = 0;
    std::string Count, Button;
    bool CanPress = false;
    const char* Look = ButtonPicture::Golden; // of the button while it can be pressed
    std::string Clan;
    int ClanMark = 0;
};

class InfinitScroll_Mercenary : public UICon {
public:
    void ScrollListSet(int castleID, enum_MercenaryListType type);
    void ListItmeInit(enum_MercenaryListType type); // the same for an army without people
    void ResetListItem();                           // takes the army's people anew, and leaves the list where it stands
    void SetBotUI(const ArmyBar& bar);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickBotBtn();

    enum_MercenaryListType ListType{}; // also decides what the button of the bar does
    Ref<InfinitScroll> List_Mercenary;
    Ref<Image> Button_Type1_BotBtn, Image_MunpaMark;
    Ref<Text> Text_MercenaryCnt, Text_Bounty_Dia, Text_Bounty_Coin, Text_BotBtn, Text_MunpaName;
    Ref<SceneObject> Text_Reward;

private:
    void Take(const Dictionary<int, std::shared_ptr<class_MercenaryList>>& people);

    List<std::shared_ptr<class_MercenaryList>> sorted;
    std::shared_ptr<class_CastleInfo> _CastleData;
    const _TextData_CastleInfo* _CastleInfo = nullptr;
};
