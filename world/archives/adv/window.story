# The first visit to the lost property window.
bg town
music calm
enter yoru closed at=180 time=0 &
fade in
sound steps
enter ren at=-180
ren: わすれもの窓口？　ヨル、\n夜間窓口はどうしたの。 | Lost and Found? Yoru, what about the night window?
yoru calm: 昼はひまだ。\nだから、昼はここにいる。 | It has no use for me by day. So by day I am here.
yoru: 道ばたで、すねているものを見たら、\n数えておいて。持ち主に知らせるから。 | If you meet anything sulking on the road, count it. I write to the owners.
jump rich zel=5000
yoru closed: お礼は出すよ。<wait=0.4>きみの財布、\nわすれものみたいに軽いからね。 | There is a reward.<wait=0.4> Your purse is as light as something left behind.
jump agreed
point rich
yoru closed: お礼は出すよ。<wait=0.4>\nその財布には、いらないだろうけど。 | There is a reward.<wait=0.4> Not that your purse is asking.
point agreed
ren glad: まかせて。数えるのは、\n走りながらでもできる。 | Leave it to me. I can count while I run.
fade out
