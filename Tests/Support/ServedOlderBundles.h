#pragma once
#include "Storage/Zip.h"
#include "Support/ServedContent.h"

// What the workshop's older downloads get: whichever bundle they ask for has the scene "Downloaded".
inline void DefineOlderBundles(httplib::Server& library, ServedContent& content) {
  library.Get(R"(/doodle-sheets/older/.+\.bundle)", [&content](const auto& request, auto& response) {
    Engine::ZipWriter archive;
    archive.Add("Downloaded.scene", {});
    const Engine::Bytes bundle = archive.Finish();
    content.Send(request, response, {bundle.begin(), bundle.end()});
  });
}
