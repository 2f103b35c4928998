// The tools of those who gather in the field; WorkTool draws them.
#pragma once

enum class WorkToolKind { Rod, Hoe, Basket };
