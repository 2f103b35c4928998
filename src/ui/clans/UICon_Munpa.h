// The window of the clan.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class MemberListCon;

class UICon_Munpa : public UICon {
public:
    void UpdateMemberList(const SP_ChangeUserAppear& change);

    Ref<::MemberListCon> MemberListCon;
};
