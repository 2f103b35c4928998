// What keeps the input locked, by name: EnumName(UILock::ItemSort).
#pragma once

#include "protocol/EnumNames.h"

EnumMembers MembersOf(UILock);
