#pragma once
#include "Async/Task.h"
#include "Storage/Image.h"

namespace App::Painting {

// Keeps the open picture from one visit to the next.
struct IDrawingProgressService {
  virtual ~IDrawingProgressService() = default;
  virtual Engine::Task<> SaveProgressAsync(Engine::CancellationToken token) = 0;
  virtual Engine::Task<> LoadProgressAsync(Engine::CancellationToken token) = 0;
  virtual void ClearProgress() = 0;          // as if it had never been saved
  virtual Engine::Image TakeSnapshot() = 0;  // its icon, with every stroke
};

// Keeps the icon of the save before the last one, too.
struct IPreviousImageService {
  virtual ~IPreviousImageService() = default;
  virtual void SetCurrentIconAsPrevious() = 0;
  virtual void DeletePreviousIcon() = 0;
};

}  // namespace App::Painting
