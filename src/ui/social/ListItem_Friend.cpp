/*
 * Fills one row of the friend window and turns its buttons into requests. Set picks the panel for
 * the list, hides the other panels and stores the player's name and id. The button handlers work
 * from that stored name and id, so they depend on the last Set. A type without a panel empties the
 * row instead. A click on the row itself is handed on to the friend window.
 */
#include "ui/social/ListItem_Friend.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/social/InteractUser.h"
#include "ui/social/PlayerLists.h"
#include "ui/social/UICon_Friend.h"

COMPONENT(ListItem_Friend, ListItem,
          FIELDS(Text_Name, Obj_CurFriend, Obj_Request_Friend, Obj_Accept_Friend, Obj_Alert, Obj_Block,
                 Text_CurFriend_State, Text_Alert_State, Image_CurFriend_StateImage, Image_Alert_StateImage,
                 _obj_Badge_Parent_ListItem),
          ACTIONS(ClickListItem, ClickCancleRequest, ClickAceept, ClickBlockRelease))

static std::string LastThere(uint32_t logout) {
    // The elapsed time takes the place of "<TIME>" in the translated sentence.
    return GameMain::GetTranslationFile("UI.ListItem.Friend.Left", "<TIME>",
                                        ListItem_Friend::GetLogoutPassedTime(logout));
}

const Ref<SceneObject>& ListItem_Friend::PanelOf(enum_FriendType type) const {
    // The function returns a reference, so the empty value has to outlive the call; a plain local
    // variable would leave the caller with a dangling reference.
    static const Ref<SceneObject> none;
    switch (type) {
    case enum_FriendType::CurFriend: return Obj_CurFriend;
    case enum_FriendType::Request_Friend: return Obj_Request_Friend;
    case enum_FriendType::Accept_Friend: return Obj_Accept_Friend;
    case enum_FriendType::Alert: return Obj_Alert;
    case enum_FriendType::Block: return Obj_Block;
    default: return none;
    }
}

void ListItem_Friend::Set(enum_FriendType type, const FriendData_New& known, uint32_t unique) {
    const Ref<SceneObject> panel = PanelOf(type);
    // This also catches a panel that isn't assigned. The row is emptied before anything of the new
    // player is stored.
    if (!panel) return NullTolistItem();
    _CharName = known.strName;
    uCUnique = unique;
    for (const Ref<SceneObject>& other : {Obj_CurFriend, Obj_Request_Friend, Obj_Accept_Friend, Obj_Alert, Obj_Block})
        ShowPart(other, other == panel);
    // Among the five lists, only Accept_Friend shows the badge.
    ShowPart(_obj_Badge_Parent_ListItem, type == enum_FriendType::Accept_Friend);
    const PlayerLists::Person who{known.strName, known.IsThere(), known.uLogoutTime};
    // The other three lists have no label or light for being online, so the name is enough for
    // them.
    if (type != enum_FriendType::CurFriend && type != enum_FriendType::Alert)
        return PlayerLists::ShowPerson(who, Text_Name);
    const Color color = known.IsThere() ? TextColours::OfState(true) : Color::Gray;
    // Both labels are filled although only one panel is visible, which saves a second choice by
    // type. The name is simply set twice to the same text.
    for (const Ref<Text>& label : {Text_CurFriend_State, Text_Alert_State}) {
        PlayerLists::ShowPerson(who, Text_Name, label, {"UI.ListItem.Friend.Online", LastThere});
        label->SetColor(color);
    }
    for (const Ref<Image>& light : {Image_CurFriend_StateImage, Image_Alert_StateImage}) light->SetColor(color);
}

void ListItem_Friend::NullTolistItem() {
    // The stored name and id are cleared along with hiding the row, so the handlers keep nothing
    // of the former player.
    Object().SetActive(false);
    _CharName.clear();
    uCUnique = 0;
}

std::string ListItem_Friend::GetLogoutPassedTime(uint32_t uLogoutTime) {
    return LeftAgoText(uLogoutTime, "UI.ListItem.Friend.Before");
}

// --- Buttons

void ListItem_Friend::ClickListItem() {
    // Without a friend window to be found the click does nothing.
    if (const auto window = UIManager::instance->Find<UICon_Friend>(enum_UICon::UICon_Friend))
        window->ClickListItem(Ref<ListItem_Friend>(this));
}
void ListItem_Friend::ClickCancleRequest() {
    StrageClass_InteractUser_Friend(_CharName).ClickRevelse_RequestFriend();
}
// One action serves both answers to a request, and the flag chooses between them.
void ListItem_Friend::ClickAceept(bool Accept) {
    StrageClass_InteractUser_Friend friendship(_CharName);
    if (Accept)
        friendship.ClickAceeptFriendRequest();
    else
        friendship.ClickRevelse_AccepFriend();
}
void ListItem_Friend::ClickBlockRelease() {
    // The lookup goes by id but the request by name. Once the player is no longer in the list of
    // blocked ones, another click sends nothing.
    if (Game().dic_BlockUser_Friend.Contains(uCUnique)) Game().networkMain->UserBlock(_CharName, BlockAction::Release);
}
