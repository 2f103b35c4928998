// How long a critical blow holds a monster up. The server lets it do nothing, and clients show it standing still.
#pragma once

constexpr int StaggerMs = 500;
