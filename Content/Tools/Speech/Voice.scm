; The voice of letters and digits: (Say "B is for bear!" "folder/name") writes name.wav and name.words, which
; tells when each word begins and ends.
(voice_cmu_us_slt_arctic_hts)
(set! hts_engine_params (append hts_engine_params '(("-r" 0.82))))  ; for small ears, slowly
(lex.add.entry '("a" nil (((ey) 1))))                              ; always the letter

(define (SayWord file word)
  (format file "%s %f %f\n" (item.name word) (item.feat word "word_start") (item.feat word "word_end")))

(define (Say text base)
  (let ((spoken (utt.synth (eval (list 'Utterance 'Text text))))
        (words (fopen (string-append base ".words") "w")))
    (utt.save.wave spoken (string-append base ".wav") 'riff)
    (mapcar (lambda (word) (SayWord words word)) (utt.relation.items spoken 'Word))
    (fclose words)))
