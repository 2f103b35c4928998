/*
 * Fills and resizes one row of the chat window and passes its clicks on. A press on the row and a
 * press on a link both end in the UICon_Chat window, which is looked up at each click and may be
 * absent. ClickListItem finds its line again in dic_ChatData by DataKey, and a key without an
 * entry ends the click.
 */
#include "ui/chat/ListItem_Chat.h"

#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "protocol/ChatChannels.h"
#include "ui/chat/Data_Chat.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/chat/VillainMark.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_Chat, ListItem,
          FIELDS(Text_CharName, Text_Chat, Text_Time, Image_ChatBG, _VillainMake, _f_ImageBg_Width),
          ACTIONS(ClickListItem, CharImageOnOff))
OPTIONAL(ListItem_Chat, CharImageOnOff)

static Ref<UICon_Chat> Window() {
    return UIManager::instance->Find<UICon_Chat>(enum_UICon::UICon_Chat);
}

void ListItem_Chat::ClickListItem() {
    const std::shared_ptr<Data_Chat> line = UIManager::instance->dic_ChatData.Get(DataKey);
    if (!line || !IsWrittenByPlayers(line->iType)) return;
    if (const Ref<UICon_Chat> window = Window()) window->ClickListItem(Ref<ListItem_Chat>(this));
}

void ListItem_Chat::SetVillain(bool IsVillain) {
    ShowVillainMark(_VillainMake, *Text_CharName, IsVillain);
}

void ListItem_Chat::CharImageOnOff(bool IsOn) {
    // The widths change by a difference, so a repeated call must do nothing. With a room of 50, a
    // name 200 wide grows to 250 without the picture and returns to 200 with it.
    if (IsOn == hasPicture) return;
    hasPicture = IsOn;
    const float more = IsOn ? -_f_ImageBg_Width : _f_ImageBg_Width;
    for (RectTransform* part : {&Text_CharName->Rectangle(), &Image_ChatBG->Rectangle()})
        part->SetWidth(part->Width() + more);
}

void ListItem_Chat::SetChat(const std::string& text, bool hasLink) {
    Text_Chat->SetText(text);
    Text_Chat->TakesTouches = hasLink; // without a link the row itself takes the press
    // One handler serves every later text of this row; a second one would call ClickHrf twice for
    // one press.
    if (hasLink && Text_Chat->OnLink.Count() == 0)
        Text_Chat->OnLink.Add([this](const std::string& key) { ClickHrf(key); });
}

void ListItem_Chat::SetHeight(float height) {
    constexpr float Head = 40; // the height of the name and the time
    _RectOwn().SetHeight(height);
    Image_ChatBG->Rectangle().SetHeight(height - Head);
}

void ListItem_Chat::ClickHrf(const std::string& Key) {
    if (const Ref<UICon_Chat> window = Window()) window->ClickHrf(Key);
}
