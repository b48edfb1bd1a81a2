#pragma once
#include <string>

// Takes the pictures that the game loads from its file server, renders/<kind>/<name>.png. Returns how many.
int SaveRenders(const std::string& folder);

// Takes the pictures behind the loading screen: each template of content/ui/boot/views/ into content/pictures/.
int SaveViews();

// Takes the pictures that the server shows as news: each template of content/ui/social/news/ into
// content/pictures/news/.
int SaveNews();

// Takes the pictures over the market's skins, one for each colour, into content/pictures/skins/.
int SaveBanners();
