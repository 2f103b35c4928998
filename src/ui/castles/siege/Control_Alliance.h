// A page of the siege's window: other clans that the owner of the castle can ask for support.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "protocol/enums/Castles.h"

#include <span>

class Image;
class ListItem_Alliance_Detail;
class ListItem_Alliance_Guild;
class RectTransform;
class Text;

class Control_Alliance : public Component {
public:
    void Request_AllianceInfo();                            // asks the server for the clans
    void Receive_AllianceInfo();                            // lists them, and chooses the first
    void Choose(const ListItem_Alliance_Guild& chosen);     // shows the clan's members, and the button for asking it
    void Request_AllianceInfo_Detail(uint32_t _ui32Unique); // asks for the members of this clan
    // Called with the members of the selected clan.
    void Receive_AllianceInfo_Detail(std::span<const CastleAllianceMember> infos);
    void StateUpdate(Alliance_RequestType type); // what the button offers for the selected clan; None: it has refused
    void Clear();                                // hides the page

    // --- Presses
    void OnClickAlliance();       // opens the question that belongs to the button's offer
    void OnClickSupportRequset(); // the player has agreed: asks the clan for support
    void OnClickSupportCancel();  // the same: takes the request back
    void OnClickCanCel();         // closes both questions

    List<Ref<ListItem_Alliance_Guild>> list_Alliance_Guilds;
    List<Ref<ListItem_Alliance_Detail>> list_Alliance_Details; // in the order of the server's answer
    Ref<Image> Image_Alliance;
    Ref<Text> Text_Alliance, Text_AllianceState;
    Ref<SceneObject> Confirm_SupportRequest, Confirm_SupportCancel;
    Ref<SceneObject> ViewPort, EmptyCon; // the list of members, and the text in its place if no clan is listed
    Ref<Text> Text_GuildName, Text_GuildName_Cancel, Text_MunpaCost, Text_Munpa_ConsumeCost;
    Ref<RectTransform> rect_Content;

    Control_Alliance() : Component(Steps::None) {}

private:
    Alliance_RequestType alliance_RequestType = Alliance_RequestType::None;
};
