// Names of the reasons for which the input is locked, as in EnumName(UILock::ItemSort).
#pragma once

#include "protocol/EnumNames.h"

EnumMembers MembersOf(UILock);
