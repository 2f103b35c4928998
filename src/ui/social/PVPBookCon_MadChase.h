// Players whom the whole world may hunt, with the reward for each. Scrolling down asks the server for more of them.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

#include <span>

class Image;
class InfinitScroll;
class Text;
enum class PCJob : int32_t;

struct ServerHaksalPlayerInfo {
    explicit ServerHaksalPlayerInfo(const stServerHaksalPlayerInfo& player);

    uint32_t _ui32CharUnique = 0, KillCount = 0, DeathCount = 0;
    PCJob job{};
    bool IsOnline = false;
    std::string Name, GuildName;
    uint32_t _ui32LastOnlineTime = 0; // server time
    uint32_t _ui32ExpectReward = 0;   // coins
    int GuildImage = 0;               // the mark of the clan
};

class ListItem_PVP_MadChase : public ListItem {
public:
    void Set(const ServerHaksalPlayerInfo& player);
    void ClickChase();

    uint32_t uiDataKey = 0; // the character's id
    Ref<Image> Image_Job, Image_Munpa, Image_Button;
    Ref<Text> Text_Name, Text_Munpa_Name, Text_Kill, Text_Death, Text_State, Text_ExpectReward;
};

class PVPBookCon_MadChase : public UICon {
public:
    void Open() override;
    // The server has sent a page of the list. Page: from 1
    void GetServerData(int Page, std::span<const stServerHaksalPlayerInfo> serverHaksalPlayerInfos);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ListEndReached(int /*type*/) override { AskForMore(); }

    Ref<InfinitScroll> _infinitScroll;
    Ref<SceneObject> BackGround_NonHasTarget;

private:
    void AskForMore();              // requests the next page, unless it is under way or the list is complete
    int CurPage = 0, ReadyPage = 0; // the last page that came, and the last one requested; from 1
    bool IsEndPage = false;
    Dictionary<uint32_t, std::shared_ptr<ServerHaksalPlayerInfo>> Dic_ServerHaksalPlayerInfo;
    List<uint32_t> Lst_ServerHaksalPlayerInfo; // in the order of the rows
};
