// The window of the clan.
#pragma once

#include "ui/framework/UICon.h"

class MemberListCon;

class UICon_Munpa : public UICon {
public:
    Ref<::MemberListCon> MemberListCon;
};
