// The window of the clan.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

// Its list of members.
class MunpaMemberListCon : public Component {
public:
    bool bNeed_MunpaContributeUpdate = false; // asks for the contributions when it is seen next
};

class GuildArmoryCon;

class UICon_Munpa : public UICon {
public:
    void UpdateMemberList(const SP_ChangeUserAppear& change);
    void SetMainTabSelected(bool on); // the mark of the present tab

    Ref<MunpaMemberListCon> MemberListCon_;
    Ref<::GuildArmoryCon> GuildArmoryCon;
};
